import type { FlowSettings } from 'configurations'
import type { FlowReplay } from 'renderer/bridge'
import type { StageTile } from 'renderer/chat/stage'

export type ReplayPage = FlowReplay['pages'][number]

export function pageTile({ label, width, height, url, missing }: ReplayPage, index: number, busy: boolean): StageTile {
  return {
    key: `page:${index}`,
    ratio: width > 0 && height > 0 ? width / height : 1,
    ...(!busy && url && { url }),
    label: missing && !busy ? `${label} · no render stored` : label,
    busy,
  }
}

/** The pages that are built, and those after them that are being built. */
export const pageTiles = (pages: readonly ReplayPage[], built: number, extra = 0): readonly StageTile[] =>
  pages.slice(0, built + extra).map((page, index) => pageTile(page, index, index >= built))

/** The tiles that a check looks at: all that can be seen, or those of the tour that a run really took. */
export function lensTargets(
  { stage }: FlowSettings,
  tiles: readonly StageTile[],
  isFinalCheck: boolean,
  tour?: readonly number[],
): readonly (readonly string[])[] {
  if (stage.lens === 'off' || (stage.lens === 'final' && !isFinalCheck)) return []
  const keys = tiles.filter(({ url }, index) => url && (!tour || tour.includes(index))).map(({ key }) => key)
  return keys.length > 0 ? [keys] : []
}

/** Names the pages from one up to, but not with, another. */
export function pageRangeLabel(pages: readonly ReplayPage[], from: number, to: number): string {
  const labels = pages.slice(from, to).map(({ label }) => label)
  return labels.length > 1 ? `${labels.at(0)} to ${labels.at(-1)}` : labels.join()
}
