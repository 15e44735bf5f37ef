import { useStableCallback } from 'basics/react'
import { useEffect, useState } from 'react'
import type { NotesSection } from 'renderer/bridge'
import { type StyleSelection, selectionKey } from '../../document'

export interface ChoiceRules {
  /** The agent still works on the style. */
  readonly isLocked: boolean
  readonly isReadOnly: boolean
  readonly onSelect: () => void
  readonly onRefuse: () => void
}

/** What the person has chosen on the sheet, and which section's card lies open. Escape leaves one after the other. */
export function useStyleChoice({ isLocked, isReadOnly, onSelect, onRefuse }: ChoiceRules) {
  const [selection, setSelection] = useState<StyleSelection | null>(null)
  const [card, setCard] = useState<NotesSection | null>(null)

  const select = (next: StyleSelection | null) => {
    if (isLocked) return onRefuse()
    if (isReadOnly || selectionKey(next) === selectionKey(selection)) return
    setSelection(next)
    onSelect()
  }
  useEscape(() => {
    if (card) return setCard(null)
    setSelection(null)
    const focused = document.activeElement
    if (focused instanceof HTMLElement && focused.matches('.sc-pair-name')) focused.blur()
  })
  return { selection, select, card, setCard }
}

/** Escape anywhere but in a field, which has its own use for it. */
function useEscape(action: () => void): void {
  const latest = useStableCallback(action)
  useEffect(() => {
    const pressed = ({ key, target }: KeyboardEvent) => {
      const isInField = target instanceof Element && target.closest('input, textarea, select')
      if (key === 'Escape' && !isInField) latest()
    }
    window.addEventListener('keydown', pressed)
    return () => window.removeEventListener('keydown', pressed)
  }, [latest])
}
