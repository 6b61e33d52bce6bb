/*
 * Draws the exam hall's list screen: the hall behind, the blackboard in front, and the paper,
 * chalk ring and wax seal of an exam. Paint creates one ExamHall and uses it for the view and,
 * through Board, for the ornaments on top of the frame. Hall and board are drawn in screen
 * coordinates; their boxes overlap from y 330 to 610.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The exam hall as its list shows it: the hall, the blackboard, and what is on an exam's paper.</summary>
public sealed class Blackboard : IPainter
{
    private const string Atlas = "Blackboard", Chalk = "#FFFDF2";

    public IEnumerable<Picture> Paint()
    {
        var hall = new ExamHall();
        var paper = RoundBox(4, 4, 872, 252, 14);
        var ruling = Line("M0 88H880M0 148H880", "#9CC0E0", 2, .55) + Line("M200 0V260", "#F08E8E", 3, .7);
        return
        [
            new(Atlas, "exam_hall", hall.View.At(0, -210)) { Box = new Area(0, -480, 1080, 1090), Density = .75 },
            new(Atlas, "exam_board", Board(hall)) { Box = new Area(0, 330, 1080, 1560) },
            Plain("exam_paper", 880, 270, PaperSheet(paper, ruling), Atlas),
            Plain("exam_chalk_ring", 906, 286, Line(RoundBox(4, 4, 898, 278, 24), Chalk, 6, dash: (44, 14)), Atlas),
            Round("exam_wax", 96, Part(Fluted(0, 0, 43, 7, .12), "#C9303C", Fill(Ellipse(0, 0, 31), "#7E1B35")), Atlas),
        ];
    }

    private static Drawing Board(ExamHall hall)
    {
        var smears = Line("M120 640q300 -90 560 -30M500 1500q200 -160 440 -80M90 1100q100 200 30 500", White, 70, .035);
        // Books and globe come first, so the frame, whose top is at 480, hides their lowest units.
        // The ledge at 1820 follows the board, and the chalks and the sponge-like box come last;
        // each ends at 1822, such as 1800 + 22, and so rests on the ledge.
        return hall.Ornament("books").At(130, 486, 1.3) + hall.Ornament("globe").At(262, 490, 1.3)
            + DropShadow(RoundBox(36, 480, 1008, 1380, 30), 14) + Plank(36, 480, 1008, 1380, Pine, 30)
            + Slab(RoundBox(72, 516, 936, 1300, 12), Vertical("#2E7A66", "#1F5652"), "#4A2A26", smears, light: "#1F5652")
            + Line("M130 644q190 -12 370 -2M590 644q190 -12 370 -2", Chalk, 4, .6)
            + Plank(16, 1820, 1048, 52, Walnut, 16) + Part(RoundBox(150, 1800, 96, 22, 8), Cream)
            + Part(RoundBox(270, 1802, 54, 20, 8), Pink) + Part(RoundBox(800, 1796, 130, 26, 6), "#7463AE");
    }
}
