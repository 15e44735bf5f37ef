import { type ChangeEvent, type ClipboardEvent, type CompositionEvent, useRef } from 'react'
import { guardHistoryInput } from '../../field'
import { isPartialNumberText, normalizeNumberInput, textAfterInsert } from './numberText'

/**
 * Tells what is typed and composed, as far as it can become a number.
 * @param text What the field shows. It comes back after a composition that no number can come of.
 */
export function useNumberTyping(text: string, isDisabled: boolean, onTyped: (text: string) => void) {
  const textBeforeComposition = useRef<string>(undefined)
  const accept = (typed: string) => {
    const normalized = normalizeNumberInput(typed)
    const accepted = isPartialNumberText(normalized) ? normalized : textBeforeComposition.current
    textBeforeComposition.current = undefined
    if (accepted !== undefined) onTyped(accepted)
  }
  return {
    onCompositionStart: () => {
      textBeforeComposition.current = text
    },
    onCompositionEnd: (event: CompositionEvent<HTMLInputElement>) => accept(event.currentTarget.value),
    onChange: ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
      if (isDisabled) return
      if (textBeforeComposition.current === undefined) accept(currentTarget.value)
      else onTyped(currentTarget.value)
    },
  }
}

export function pasteNumber(event: ClipboardEvent<HTMLInputElement>) {
  const pasted = event.clipboardData.getData('text/plain')
  const clean = normalizeNumberInput(pasted).trim()
  const fits = isPartialNumberText(textAfterInsert(event.currentTarget, clean))
  if (fits && clean === pasted) return
  event.preventDefault()
  // As a person's own input, so that it can be taken back like one.
  if (fits) document.execCommand('insertText', false, clean)
}

/** Keeps out of the input what can't become a number, before it is ever seen there. */
export function guardNumberInput(input: HTMLInputElement): () => void {
  const refuse = (event: InputEvent) => {
    const inserts = event.inputType === 'insertText' || event.inputType === 'insertReplacementText'
    if (!inserts || event.isComposing) return
    const text = event.data ?? event.dataTransfer?.getData('text/plain') ?? ''
    if (!isPartialNumberText(normalizeNumberInput(textAfterInsert(input, text)))) event.preventDefault()
  }
  input.addEventListener('beforeinput', refuse as EventListener)
  const removeGuard = guardHistoryInput(input)
  return () => {
    input.removeEventListener('beforeinput', refuse as EventListener)
    removeGuard()
  }
}
