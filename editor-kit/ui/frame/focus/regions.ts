import { inTurn } from 'basics/lists'
import { getDeepActiveElement } from 'editor-kit/ui/design-system'
import { tabbable } from 'tabbable'

// Parts of the editor mark their outermost element as a region, between which the keyboard goes.

const attribute = 'data-ozm-focus-region'
const selector = `[${attribute}]`

export type OriginRegion = 'canvas' | 'timeline'
/** Take the focus into a region in their own way, and say whether they could. */
export type RegionHandlers = Readonly<Record<string, (() => boolean) | undefined>>

const asElement = (target: EventTarget | null): Element | null => (target instanceof Element ? target : null)

export const regionOf = (target: EventTarget | null): string | undefined =>
  asElement(target)?.closest(selector)?.getAttribute(attribute) ?? undefined

export function originRegionOf(target: EventTarget | null): OriginRegion | undefined {
  const region = regionOf(target)
  return region === 'canvas' || region === 'timeline' ? region : undefined
}

const isInClip = (target: EventTarget | null) => !!asElement(target)?.closest('[id^="clip-"]')

/** Where a press selects something: the drawing itself, or a clip. */
export function originOfPress(target: EventTarget | null): OriginRegion | undefined {
  const region = originRegionOf(target)
  const isMeant = region === 'canvas' ? target instanceof HTMLCanvasElement : isInClip(target)
  return region && isMeant ? region : undefined
}

export function originOfFocused(target: EventTarget | null): OriginRegion | undefined {
  const region = originRegionOf(target)
  return region === 'timeline' && !isInClip(target) ? undefined : region
}

const visibleFocusRegions = (root: Element): HTMLElement[] =>
  [...root.querySelectorAll<HTMLElement>(selector)].filter(
    (element) => element.checkVisibility?.({ opacityProperty: true, visibilityProperty: true }) ?? true,
  )

function focusRegionElement(element: HTMLElement, handlers: RegionHandlers = {}): boolean {
  const handler = handlers[element.getAttribute(attribute) ?? '']
  if (handler) return handler()
  const [first] = tabbable(element)
  first?.focus({ preventScroll: true, focusVisible: true } as FocusOptions)
  return first !== undefined
}

/** The first region of the name that takes the focus. */
export const focusRegionByName = (root: Element, name: string, handlers?: RegionHandlers): boolean =>
  visibleFocusRegions(root)
    .filter((element) => element.getAttribute(attribute) === name)
    .some((element) => focusRegionElement(element, handlers))

/** On to the next region that takes the focus, or back to the one before. */
export function cycleFocusRegion(
  root: Element | null,
  direction: 'forward' | 'backward',
  handlers?: RegionHandlers,
): void {
  const regions = root ? visibleFocusRegions(root) : []
  const count = regions.length
  if (!root || count === 0) return
  const step = direction === 'forward' ? 1 : -1
  const focused = getDeepActiveElement()
  const around = focused && root.contains(focused) ? focused.closest<HTMLElement>(selector) : null
  const current = around ? regions.indexOf(around) : -1
  const start = current < 0 ? (step > 0 ? 0 : count - 1) : current + step
  for (let tried = 0; tried < count; tried++) {
    if (focusRegionElement(inTurn(regions, start + tried * step), handlers)) return
  }
}
