import { useDrawnElement, useStableCallback } from 'basics/react'
import { useEffect } from 'react'

const controlSelector = 'button, input, select, textarea, summary'

interface Place {
  readonly control: HTMLElement
  readonly group: Element
  readonly index: number
}

/**
 * A control that was used may be disabled for a moment, or be gone once it has worked, and the keyboard would be nowhere. The
 * focus then comes back to it, or goes to what took its place in its group. `openerOf` tells where a group was opened from that is
 * gone as a whole.
 */
export function useHeldFocus<Page extends HTMLElement>(
  groupSelector: string,
  openerOf: (group: Element) => HTMLElement | null = () => null,
) {
  const element = useDrawnElement<Page>()
  const findOpener = useStableCallback(openerOf)
  useEffect(() => {
    const page = element.current
    let place: Place | undefined

    const remember = () => {
      const control = document.activeElement
      const group = control?.closest(groupSelector)
      place =
        group && control instanceof HTMLElement && page.contains(group)
          ? { control, group, index: controlsOf(group).indexOf(control) }
          : undefined
    }
    // Whoever leaves a control that is still there does so on purpose, but for a menu that it has opened. One that is being removed
    // is still there during this event.
    const forget = ({ target, relatedTarget }: FocusEvent) =>
      queueMicrotask(() => {
        if (relatedTarget instanceof Element && relatedTarget.closest('[role="menu"], [role="listbox"]')) return
        if (place?.control === target && isUsable(place.control)) place = undefined
      })
    const recover = () => {
      if (document.activeElement !== document.body) return remember()
      if (!place) return
      const { control, group, index } = place
      const next = control.isConnected ? control : group.isConnected ? nearest(group, index) : findOpener(group)
      if (next && isUsable(next)) next.focus({ preventScroll: true })
    }

    const observer = new MutationObserver(recover)
    observer.observe(page, { childList: true, subtree: true, attributeFilter: ['disabled'] })
    page.addEventListener('focusin', remember)
    page.addEventListener('focusout', forget)
    // The focus may have been set while the page was drawn.
    remember()
    return () => {
      observer.disconnect()
      page.removeEventListener('focusin', remember)
      page.removeEventListener('focusout', forget)
    }
  }, [groupSelector, findOpener])
  return element
}

const isUsable = (control: HTMLElement): boolean => control.isConnected && !control.matches(':disabled')

const nearest = (group: Element, index: number) =>
  controlsOf(group)
    .slice(0, index + 1)
    .at(-1)

const controlsOf = (group: Element): HTMLElement[] => [...group.querySelectorAll<HTMLElement>(controlSelector)]
