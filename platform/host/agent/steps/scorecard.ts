import { contrast } from 'basics/colors'
import type { ScoreAxis, TimelineItem } from 'renderer/bridge'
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
  const [largest = 1, ...others] = texts.map(({ size }) => size).sort((a, b) => b - a)
  const lead = largest / (others[Math.floor(others.length / 2)] ?? largest)
  const palest = Math.min(21, ...texts.map((text) => text.contrast))
  const isInside = texts.every((text) => text.isInside)
  const scored = (value: number, steps: readonly number[]) => 10 - steps.filter((step) => value < step).length * 1.5
  const measured: readonly ScoreAxis[] = [
    {
      axis: 'baseline',
      score: isInside ? 10 : 6,
      note: isInside ? 'Every text stands within its page.' : 'A text reaches beyond its page.',
    },
    {
      axis: 'hierarchy',
      score: scored(lead, [3, 2, 1.5]),
      note: `The largest words are ${lead.toFixed(1)} times as large as the others.`,
    },
    {
      axis: 'color',
      score: scored(palest, [4.5, 3]),
      note: `The palest text has a contrast of ${palest.toFixed(1)} to 1.`,
    },
  ]
  // A single text leads no others, and a photo has none at all.
  const shown = measured.filter(({ axis }) => texts.length > (axis === 'hierarchy' ? 1 : 0))
  const axes = ['baseline', 'hierarchy', 'typography', 'color', 'composition', 'craft', 'copy', 'localization', 'brand']
  return {
    type: 'scorecard',
    verdict: 'pass',
    axes: axes.map((axis) => shown.find((each) => each.axis === axis) ?? { axis, score: null }),
  }
}
