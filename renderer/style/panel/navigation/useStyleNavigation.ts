import { flushSync } from 'react-dom'
import type { NotesSection } from 'renderer/bridge'
import { bringIntoSight } from '../../canvas/sheet/bringIntoSight'
import type { StyleSelection } from '../../document'
import { usePanelScroll } from './usePanelScroll'
import { type ChoiceRules, useStyleChoice } from './useStyleChoice'
import { classicViewKey, useViewChoice } from './useViewChoice'

interface NavigationRules extends ChoiceRules {
  readonly isEditable: boolean
}

/** Where in a style the person is, and the ways there: to an element of the sheet, or to a section's card. */
export function useStyleNavigation({ isEditable, ...rules }: NavigationRules) {
  const [isClassicChosen, setClassic] = useViewChoice(classicViewKey, false)
  const isClassic = isClassicChosen && isEditable
  const { scrollTo, ...scroll } = usePanelScroll(isClassic)
  const { selection, select, card, setCard } = useStyleChoice(rules)

  const openCard = (section: NotesSection | null) => (isClassic ? scrollTo(section) : setCard(section))
  const changeView = (classic: boolean) => {
    setClassic(classic)
    if (!classic) return
    setCard(null)
    requestAnimationFrame(() => scrollTo('logo'))
  }
  /** For what is chosen elsewhere than on the sheet: its inspector only shows while the element does. */
  const reveal = (next: StyleSelection | null) => {
    flushSync(() => {
      setCard(null)
      select(next)
    })
    bringIntoSight([...(scroll.scroller?.querySelectorAll('.sc .is-selected') ?? [])], 'instant')
  }
  const showOnSheet = (next: StyleSelection) => {
    if (isClassic) scroll.scroller?.scrollTo({ top: 0 })
    reveal(next)
  }
  return { ...scroll, isClassic, changeView, selection, select, reveal, showOnSheet, card, openCard, setCard }
}
