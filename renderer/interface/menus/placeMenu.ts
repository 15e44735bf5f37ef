import { type PopoverAlignment, placePopover } from './placePopover'

/** Puts a menu, laid out already, beside its trigger. */
export function placeMenu(menu: HTMLElement, trigger: Element, align: PopoverAlignment): void {
  menu.style.maxHeight = ''
  // The laid-out size, which an opening animation doesn't change.
  const size = { width: menu.offsetWidth, height: menu.offsetHeight }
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
