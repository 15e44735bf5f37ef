import { type PointerEvent, type SyntheticEvent, useLayoutEffect, useRef } from 'react'
import { speakIn } from '../announcing/announce'
import { useHeldFocus } from '../useHeldFocus'

/**
 * The properties of a dialog element that is modal from its first drawing until its owner takes it away. The focus begins at
 * what is marked with `data-initial-focus`. Escape and a click on the backdrop cancel; the backdrop belongs to the element,
 * whose own box its form has to fill.
 */
export function useModalDialog(onCancel: () => void, cancelsBeside = true) {
  const ref = useHeldFocus<HTMLDialogElement>('dialog')
  const pressedBeside = useRef(false)
  useLayoutEffect(() => {
    const { current } = ref
    if (!current || current.open) return
    current.showModal()
    const hush = speakIn(current)
    const start = current.querySelector<HTMLElement>('[data-initial-focus]')
    start?.focus()
    if (start instanceof HTMLInputElement) start.select()
    return () => {
      hush()
      // This gives the focus back to where the person came from; only taking the element away would lose it.
      current.close()
    }
  }, [])
  const isBeside = ({ target }: { readonly target: EventTarget }) => target === ref.current
  return {
    ref,
    onCancel: (event: SyntheticEvent) => {
      event.preventDefault()
      onCancel()
    },
    onPointerDown: (event: PointerEvent) => {
      pressedBeside.current = isBeside(event)
    },
    onClick: (event: SyntheticEvent) => {
      // Whoever selects a text in the form may let go beside it.
      if (cancelsBeside && pressedBeside.current && isBeside(event)) onCancel()
    },
  }
}
