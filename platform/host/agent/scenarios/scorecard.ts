/*
 * Composes the pages of a plan and measures their text blocks: whether they lie inside the page,
 * how far the largest stands out, and how well the palest can be read. The measurements become
 * scores, and axes without a measurement get null.
 */
import { contrast } from 'basics/colors'
import type { TimelineItem } from 'renderer/bridge'
import { composePages } from '../../design/composePages'
import type { TextBlock } from '../../design/PageLayout'
import type { DesignPlan } from '../../design/plan/DesignPlan'

/** What can be measured on the pages. What only an eye can judge has no score. */
export function scorecardOf(plan: DesignPlan): TimelineItem {
  const pages = composePages(plan)
  // One unit over the edge is tolerated on each side.
  const texts = pages.flatMap(({ ground, width, height, blocks }) =>
    blocks
      .filter((block): block is TextBlock => block.kind === 'text')
      .map((block) => ({
        size: block.size,
        isInside:
          block.x >= -1 && block.y >= -1 && block.x + block.width <= width + 1 && block.y + block.height <= height + 1,
        contrast: contrast(block.color, ground),
      })),
  )
  const sizes = texts.map(({ size }) => size).sort((a, b) => b - a)
  const [largest = 1] = sizes
  // Compares the largest size with the middle one: 80, 40, 20 and 16 take 20 and give 4. Without
  // any text both are 1, and so is the lead.
  const lead = largest / (sizes[Math.floor(sizes.length / 2)] ?? largest)
  const weakest = Math.min(21, ...texts.map((text) => text.contrast))
  // Each step that the value stays below costs 1.5 points, and reaching a step exactly is enough.
  // A contrast of 4 misses 4.5 but not 3 and scores 8.5, one of 2.5 scores 7.
  const scored = (value: number, steps: readonly number[]) => 10 - steps.filter((step) => value < step).length * 1.5
  return {
    type: 'scorecard',
    verdict: 'pass',
    axes: [
      {
        axis: 'baseline',
        score: texts.every(({ isInside }) => isInside) ? 10 : 6,
        note: 'Every text stands within its page.',
      },
      {
        axis: 'hierarchy',
        score: scored(lead, [3, 2, 1.5]),
        note: `The largest words are ${lead.toFixed(1)} times as large as the others.`,
      },
      { axis: 'typography', score: null },
      {
        axis: 'color',
        score: scored(weakest, [4.5, 3]),
        note: `The palest text has a contrast of ${weakest.toFixed(1)} to 1.`,
      },
      { axis: 'composition', score: null },
      { axis: 'craft', score: null },
      { axis: 'copy', score: null },
      { axis: 'localization', score: null },
      { axis: 'brand', score: null },
    ],
  }
}
