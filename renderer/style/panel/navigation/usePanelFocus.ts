import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { useHeldFocus } from 'renderer/interface'
import { type StyleSelection, selectionKey } from '../../document'

/** Parts of cards that can be removed, each with the card in which another one can be added. */
const cardsOfParts = {
  '.style-colors-detail': '.style-colors-card',
  '.style-logo-item': '.style-logo-card',
  '.style-image-tile': '.style-imagery-card',
}
const parts = Object.entries(cardsOfParts)
const groups = [
  '.style-inspector .ik-section, .style-inspector-panel, .style-notes, .style-card',
  ...Object.keys(cardsOfParts),
].join()

/** Whoever works by keyboard comes from the sheet into the inspector, and back to where it or a card was opened from. */
export function usePanelFocus(selection: StyleSelection | null): RefObject<HTMLDivElement | null> {
  const selected = useRef<HTMLElement | null>(null)
  const find = (selector: string) => panel.current?.querySelector<HTMLElement>(selector) ?? null
  const inspectorHead = () => find('.style-inspector :is(.ik-header, .style-inspector-head) button')

  const panel: RefObject<HTMLDivElement | null> = useHeldFocus(groups, (group) => {
    const [, card] = parts.find(([part]) => group.matches(part)) ?? []
    if (card) return find(`${card} button`)
    if (group.matches('.style-card')) return find(`.style-bar-item[aria-label="${group.getAttribute('aria-label')}"]`)
    return inspectorHead() ?? (selected.current?.isConnected ? selected.current : find('.sc-row'))
  })
  const followSelection = useEffectEvent(() => {
    const marked = find('.sc .is-selected')
    if (!marked) return
    selected.current = marked.closest<HTMLElement>('button, [tabindex]') ?? marked.querySelector('button')
    const isLost = document.activeElement === document.body
    if (isLost || find('.sc :focus-visible')) inspectorHead()?.focus({ preventScroll: true })
  })
  useLayoutEffect(() => followSelection(), [selectionKey(selection)])
  return panel
}
