import { clampBetween } from 'editor-kit/ui/design-rules'

/** The element of a row. Rows far out of sight have none; the list draws those that hold the focus or are to be revealed. */
export const findLayerRowElement = (root: ParentNode | null | undefined, id: number): HTMLElement | null =>
  root?.querySelector<HTMLElement>(`[data-layer-id="${id}"]`) ?? null

export const rowIdOf = (element: Element): number | undefined => {
  const id = element.closest<HTMLElement>('[data-layer-id]')?.dataset.layerId
  return id === undefined ? undefined : Number(id)
}

/** Whether an element belongs to a menu: lies in one, or holds one directly. */
export const isInMenu = (element: Element | null): boolean =>
  Boolean(element?.closest('[role="menu"]') ?? element?.querySelector(':scope > [role="menu"]'))

export function focusVisibly(element: HTMLElement): void {
  element.focus({ preventScroll: true, focusVisible: true } as FocusOptions)
}

/** Scrolls a row into sight where it belongs, to which it may still be gliding. */
export function scrollToLayerRow(tree: HTMLElement, row: HTMLElement): void {
  const slot = row.offsetParent as HTMLElement | null
  const rows = slot?.offsetParent as HTMLElement | null
  if (slot && rows) scrollToPlace(tree, rows.offsetTop + slot.offsetTop, slot.offsetHeight)
}

/** Scrolls to where a row is, be it drawn or not. */
export function scrollToPlace(tree: HTMLElement, top: number, height: number): void {
  const { scrollPaddingTop, scrollPaddingBottom } = getComputedStyle(tree)
  const lowest = top - (Number.parseFloat(scrollPaddingTop) || 0)
  const highest = top + height + (Number.parseFloat(scrollPaddingBottom) || 0) - tree.clientHeight
  tree.scrollTop = clampBetween(tree.scrollTop, highest, lowest)
}
