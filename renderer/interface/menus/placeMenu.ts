import { type PopoverAlignment, placePopover } from './placePopover'

/** Puts a menu, laid out already, beside its trigger. */
export function placeMenu(menu: HTMLElement, trigger: Element, align: PopoverAlignment): void {
  // The laid-out size, which an opening animation doesn't change, with what a menu that scrolls has out of sight.
  const size = { width: menu.offsetWidth, height: menu.scrollHeight }
  const viewport = { width: window.innerWidth, height: window.innerHeight }
  const placed = {
    top: 'auto',
    bottom: 'auto',
    maxHeight: '',
    ...placePopover(trigger.getBoundingClientRect(), size, viewport, align),
  }
  for (const edge of ['left', 'top', 'bottom', 'maxHeight'] as const) {
    const value = placed[edge]
    menu.style[edge] = typeof value === 'number' ? `${value}px` : value
  }
}
