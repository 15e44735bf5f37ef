/*
 * Decides where a key press takes the focus, using only the `data-zone` attributes and enabled
 * buttons found in the DOM at that moment. Tab cycles through the zones, certain arrows jump to a
 * named neighbour, and remaining keys go to `moveFocus` within the zone. The boolean result tells
 * the caller whether the key was used.
 */
import { moveFocus } from '../menus/menuFocus'

type KeyPress = Pick<KeyboardEvent, 'key' | 'shiftKey'> & { readonly target: EventTarget }

const zoneSelector = '[data-zone]'

/** Moves the focus within and between the panel's zones; false for a key that means something else. */
export function agentZoneKey({ key, shiftKey, target }: KeyPress, panel: Element): boolean {
  // The press may come from an element nested in a zone, so the nearest enclosing zone counts.
  // Outside of one the key is left alone.
  const zone = target instanceof Element ? target.closest<HTMLElement>(zoneSelector) : null
  if (!zone) return false
  if (key === 'Tab') return focusNextZone(zone, panel, shiftKey ? -1 : 1)
  switch (zone.dataset.zone) {
    case 'providers':
      return key === 'ArrowRight' ? focusZone(panel, 'models') : moveFocus(key, buttonsOf(zone))
    case 'models':
      return key === 'ArrowLeft' ? focusZone(panel, 'providers') : moveFocus(key, buttonsOf(zone))
    default:
      // Any other zone counts as a row below the models: ArrowUp leaves it, and the sideways
      // arrows are translated before `moveFocus` sees them.
      return key === 'ArrowUp' ? focusZone(panel, 'models') : moveFocus(alongRow(key), buttonsOf(zone))
  }
}

/** A row's own arrows move as a column's do; a column's arrows don't. */
const alongRow = (key: string): string => ({ ArrowRight: 'ArrowDown', ArrowLeft: 'ArrowUp', ArrowDown: '' })[key] ?? key

const buttonsOf = (zone: Element): HTMLElement[] => [...zone.querySelectorAll<HTMLElement>('button:enabled')]

function focusNextZone(from: Element, panel: Element, step: 1 | -1): boolean {
  // Zones without an enabled button are skipped, since Tab would have nothing to focus there.
  const zones = [...panel.querySelectorAll(zoneSelector)].filter((zone) => buttonsOf(zone).length > 0)
  // Adding the length keeps the index from going negative: from the first of three zones,
  // Shift+Tab gives (0 - 1 + 3) % 3 = 2, the last. With no zones the index is NaN, `next` is
  // undefined and the result is false.
  const next = zones[(zones.indexOf(from) + step + zones.length) % zones.length]
  return !!next && focusFirst(next)
}

function focusZone(panel: Element, name: string): boolean {
  const zone = panel.querySelector(`[data-zone="${name}"]`)
  return !!zone && focusFirst(zone)
}

function focusFirst(zone: Element): boolean {
  const buttons = buttonsOf(zone)
  // Entering a zone returns to its selected option rather than to the button that was focused
  // there last.
  const first = buttons.find((button) => button.ariaSelected === 'true') ?? buttons[0]
  first?.focus()
  return true
}
