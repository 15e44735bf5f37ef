import { useStableCallback } from 'basics/react'
import { createFocusTrap, type FocusTrap, type Options } from 'focus-trap'
import { useEffect, useState } from 'react'
import { containsDeeply, getDeepActiveElement, isDocumentFocusIdle, isPageItself } from '../keyboard/focus'
import { dropEmptyStacks, trapStackAround } from './trapStacks'

export interface FocusTrapSetting {
  readonly active?: boolean
  readonly paused?: boolean
  readonly focusTrapOptions?: Options
}

/** Keeps the keyboard's focus inside an element while active, and gives it back to where it was. */
export function useFocusTrap(
  container: HTMLElement | null | undefined,
  { active = true, paused = false, focusTrapOptions }: FocusTrapSetting,
) {
  // Content may take the focus for itself before its trap begins.
  const [focusedAtFirst] = useState(() => getDeepActiveElement())
  const options = useStableCallback(() => focusTrapOptions ?? {})
  const [trap, setTrap] = useState<FocusTrap | null>(null)

  useEffect(() => {
    if (!container || !active) return
    const given = options()
    const focusedBefore = getDeepActiveElement()
    const cameFrom = containsDeeply(container, focusedBefore) ? focusedAtFirst : focusedBefore
    const created = createFocusTrap(container, {
      trapStack: trapStackAround(container),
      fallbackFocus: container,
      ...given,
      document: container.getRootNode() as Document,
      setReturnFocus: () => {
        const focused = getDeepActiveElement()
        // The person has put it elsewhere meanwhile.
        if (!isPageItself(focused) && !containsDeeply(container, focused)) return false
        return returnTarget(options().setReturnFocus, cameFrom)
      },
      onActivate: (parameters) => {
        document.dispatchEvent(new Event('ozm-focustrap-activate'))
        given.onActivate?.(parameters)
      },
      onDeactivate: (parameters) => {
        document.dispatchEvent(new Event('ozm-focustrap-deactivate'))
        given.onDeactivate?.(parameters)
      },
    })
    // A button that its own press disables or hides drops the focus onto the page, where no key of this layer is heard.
    const catchFocus = ({ relatedTarget }: FocusEvent) => {
      if (relatedTarget) return
      setTimeout(() => {
        if (created.active && !created.paused && isDocumentFocusIdle()) container.focus({ preventScroll: true })
      })
    }
    created.activate()
    container.addEventListener('focusout', catchFocus)
    setTrap(created)
    return () => {
      container.removeEventListener('focusout', catchFocus)
      // At once, or a trap around this one would first call the focus to its beginning.
      const atOnce = { delayReturnFocus: false, returnFocus: given.returnFocusOnDeactivate }
      created.deactivate(atOnce)
      dropEmptyStacks()
      setTrap(null)
    }
  }, [container, active, options, focusedAtFirst])

  useEffect(() => {
    if (!paused) return
    trap?.pause()
    return () => void trap?.unpause()
  }, [trap, paused])
}

function returnTarget(asked: Options['setReturnFocus'], cameFrom: Element | null) {
  const target = typeof asked === 'function' ? asked(cameFrom as HTMLElement) : asked
  if (target === false || typeof target === 'string' || target instanceof Element) return target
  return isPageItself(cameFrom) ? false : (cameFrom as HTMLElement)
}
