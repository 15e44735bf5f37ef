import { contrast } from 'basics/colors'
import type { ScoreAxis, TimelineItem } from 'renderer/bridge'
import { composePages } from '../../design/composePages'
import type { DesignPlan } from '../../design/plan/DesignPlan'

const axes = ['baseline', 'hierarchy', 'typography', 'color', 'composition', 'craft', 'copy', 'localization', 'brand']

/** What can be measured on the pages. What only an eye can judge has no score, and a photo has none at all. */
export function scorecardOf(plan: DesignPlan): TimelineItem {
  const texts = composePages(plan).flatMap(({ ground, width, height, blocks }) =>
    blocks.flatMap((block) => {
      if (block.kind !== 'text') return []
      const { x, y, color } = block
      const isInside = x >= -1 && y >= -1 && x + block.width <= width + 1 && y + block.height <= height + 1
      return { isInside, contrast: contrast(color, ground) }
    }),
  )
  const palest = Math.min(21, ...texts.map((text) => text.contrast))
  const measured: Readonly<Record<string, Omit<ScoreAxis, 'axis'>>> = {
    baseline: texts.every(({ isInside }) => isInside)
      ? { score: 10, note: 'Every text stands within its page.' }
      : { score: 6, note: 'A text reaches beyond its page.' },
    color: {
      score: palest < 3 ? 7 : palest < 4.5 ? 8.5 : 10,
      note: `The palest text has a contrast of ${palest.toFixed(1)} to 1.`,
    },
  }
  return {
    type: 'scorecard',
    verdict: 'pass',
    axes: axes.map((axis) => ({ axis, score: null, ...(texts.length > 0 && measured[axis]) })),
  }
}
