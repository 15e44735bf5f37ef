import { useEffect, useRef } from 'react'

const controlSelector = 'button, input, select, textarea, summary'

interface Place {
  readonly control: HTMLElement
  readonly group: Element
  readonly index: number
}

/**
 * A control that was used may be disabled for a moment, or be gone once it has worked, and the keyboard would be nowhere. The
 * focus then comes back to it, or goes to what took its place: first to what is marked with `data-initial-focus`.
 */
export function useHeldFocus<Page extends HTMLElement>() {
  const element = useRef<Page>(null)
  useEffect(() => {
    const page = element.current!
    let place: Place | undefined

    const remember = () => {
      const control = document.activeElement
      const group = control?.closest('.settings-group')
      place =
        group && control instanceof HTMLElement && page.contains(group)
          ? { control, group, index: controlsOf(group).indexOf(control) }
          : undefined
    }
    const forget = ({ target }: FocusEvent) => {
      const control = target as HTMLElement
      if (control.isConnected && !control.matches(':disabled')) place = undefined
    }
    const recover = () => {
      if (document.activeElement !== document.body) return remember()
      if (!place) return
      if (place.control.isConnected) {
        if (!place.control.matches(':disabled')) place.control.focus({ preventScroll: true })
        return
      }
      const controls = controlsOf(place.group)
      const marked = place.group.querySelector<HTMLElement>('[data-initial-focus]')
      const next = marked ?? controls[Math.min(place.index, controls.length - 1)]
      next?.focus({ preventScroll: true })
    }

    const observer = new MutationObserver(recover)
    observer.observe(page, { childList: true, subtree: true, attributeFilter: ['disabled'] })
    page.addEventListener('focusin', remember)
    page.addEventListener('focusout', forget)
    return () => {
      observer.disconnect()
      page.removeEventListener('focusin', remember)
      page.removeEventListener('focusout', forget)
    }
  }, [])
  return element
}

const controlsOf = (group: Element): HTMLElement[] => [...group.querySelectorAll<HTMLElement>(controlSelector)]
