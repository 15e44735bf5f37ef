import { contrast } from 'basics/colors'
import type { TimelineItem } from 'renderer/bridge'
import { composePages } from '../../design/composePages'
import type { DesignPlan } from '../../design/plan/DesignPlan'

/** What can be measured on the pages. What only an eye can judge has no score. */
export function scorecardOf(plan: DesignPlan): TimelineItem {
  const texts = composePages(plan).flatMap(({ ground, width, height, blocks }) =>
    blocks.flatMap((block) => {
      if (block.kind !== 'text') return []
      const { x, y, size, color } = block
      const isInside = x >= -1 && y >= -1 && x + block.width <= width + 1 && y + block.height <= height + 1
      return { size, isInside, contrast: contrast(color, ground) }
    }),
  )
  const sizes = texts.map(({ size }) => size).sort((a, b) => b - a)
  const [largest = 1] = sizes
  const lead = largest / (sizes[Math.floor(sizes.length / 2)] ?? largest)
  const palest = Math.min(21, ...texts.map((text) => text.contrast))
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
        score: scored(palest, [4.5, 3]),
        note: `The palest text has a contrast of ${palest.toFixed(1)} to 1.`,
      },
      ...['composition', 'craft', 'copy', 'localization', 'brand'].map((axis) => ({ axis, score: null })),
    ],
  }
}
