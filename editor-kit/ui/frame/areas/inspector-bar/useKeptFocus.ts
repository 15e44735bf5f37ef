import { isDocumentFocusIdle } from 'editor-kit/ui/design-system'
import { type FocusEvent, type RefObject, useLayoutEffect, useRef } from 'react'
import { tabbable } from 'tabbable'

/** Keeps the keyboard in a bar whose controls are exchanged, and brings it back to the same control when they return. */
export function useKeptFocus(bar: RefObject<HTMLElement | null>, orderHash: number) {
  const isInside = useRef(false)
  const lastName = useRef<string | null>(null)
  const nameToRestore = useRef<string | null>(null)

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another order exchanges the controls.
  useLayoutEffect(() => {
    const restore = nameToRestore.current
    nameToRestore.current = null
    if (!isInside.current || !bar.current || !isDocumentFocusIdle()) return
    isInside.current = false
    const former = restore && bar.current.querySelector<HTMLElement>(`[name="${CSS.escape(restore)}"]`)
    if (former) return former.focus()
    nameToRestore.current = lastName.current
    tabbable(bar.current)[0]?.focus()
  }, [orderHash])

  return {
    onFocus: ({ target }: FocusEvent) => {
      isInside.current = true
      lastName.current = target.closest('[name]')?.getAttribute('name') ?? null
    },
    onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
      // To nowhere means that the control was taken away.
      if (relatedTarget && !currentTarget.contains(relatedTarget)) isInside.current = false
    },
  }
}
