import { useEffect, useRef } from 'react'

const controlSelector = 'button, input, select, textarea, summary'

interface Place {
  readonly control: HTMLElement
  readonly group: Element
  readonly index: number
}

/**
 * A control that was used may be disabled for a moment, or be gone once it has worked, and the keyboard would be nowhere. The
 * focus then comes back to it, or goes to what took its place in its group.
 */
export function useHeldFocus<Page extends HTMLElement>(groupSelector: string) {
  const element = useRef<Page>(null)
  useEffect(() => {
    const page = element.current!
    let place: Place | undefined

    const remember = () => {
      const control = document.activeElement
      const group = control?.closest(groupSelector)
      place =
        group && control instanceof HTMLElement && page.contains(group)
          ? { control, group, index: controlsOf(group).indexOf(control) }
          : undefined
    }
    // Whoever leaves a control that is still there does so on purpose. One that is being removed is still there during this event.
    const forget = ({ target }: FocusEvent) =>
      queueMicrotask(() => {
        if (place?.control === target && isUsable(place.control)) place = undefined
      })
    const recover = () => {
      if (document.activeElement !== document.body) return remember()
      if (!place) return
      const { control, group, index } = place
      const next = control.isConnected
        ? control
        : controlsOf(group)
            .slice(0, index + 1)
            .at(-1)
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
  }, [])
  return element
}

const isUsable = (control: HTMLElement): boolean => control.isConnected && !control.matches(':disabled')

const controlsOf = (group: Element): HTMLElement[] => [...group.querySelectorAll<HTMLElement>(controlSelector)]
