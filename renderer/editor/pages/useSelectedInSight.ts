import type { BlockId } from 'editor-kit/module'
import { useEffect, useEffectEvent } from 'react'

/** Scrolls a row of pages to the one that is selected. With the last one comes what stands behind it, the button for the next. */
export function useSelectedInSight(
  row: () => Element | null | undefined,
  pages: readonly BlockId[],
  selected: BlockId | undefined,
): void {
  const showSelected = useEffectEvent(() => {
    const show = (element: Element | null | undefined) =>
      element?.scrollIntoView({ block: 'nearest', inline: 'nearest' })
    if (selected === undefined) return
    if (selected === pages.at(-1)) show(row()?.lastElementChild)
    show(row()?.querySelector(`button[data-page="${selected}"]`))
  })
  useEffect(() => showSelected(), [selected, pages.length])
}
