/*
 * Changes, removes and inserts components in an order and counts the matches, leaving the order it
 * was given as it was. `ComponentOrders` stores a result only when its count is above zero, so the
 * count must rise with each match. Updating and removing share one walk, which goes one level into
 * children; inserting has its own, which goes to any depth.
 */
import { type ComponentOrder, normalizeEntry, type OrderComponent, type OrderEntry } from './OrderComponent'
import { isPositional, matchesOrderComponent, type OrderMatcher } from './OrderMatcher'

type Fields = Readonly<Partial<Exclude<OrderEntry, string>>>

/** A text replaces the component, fields are laid over it, a function gives such fields. */
export type OrderUpdate = string | Fields | ((component: OrderComponent) => Fields)

export type InsertLocation = 'before' | 'after' | 'replace' | 'asChild'

interface Edited {
  readonly order: ComponentOrder
  readonly count: number
}

/** Replaces what a matcher selects, inside other components too unless a place is meant. */
export const updateComponents = (order: ComponentOrder, matcher: OrderMatcher, update: OrderUpdate): Edited =>
  edit(order, matcher, (component) => [applyUpdate(component, update)])

/**
 * Children go with their component. A parent that loses its last child stays, with an empty list.
 */
export const removeComponents = (order: ComponentOrder, matcher: OrderMatcher): Edited => edit(order, matcher, () => [])

function applyUpdate(component: OrderComponent, update: OrderUpdate): OrderComponent {
  // Nothing of the old component is kept here, neither key nor children nor payload.
  if (typeof update === 'string') return { id: update }
  // Normalizing comes after the merge, since the new fields may bring children written as plain
  // texts.
  return normalizeEntry({ ...component, ...(typeof update === 'function' ? update(component) : update) })
}

function edit(
  order: ComponentOrder,
  matcher: OrderMatcher,
  replace: (component: OrderComponent) => OrderComponent[],
): Edited {
  let count = 0
  const replaceIn = (components: ComponentOrder) =>
    components.flatMap((component, index) => {
      // Index and length are those of the list being walked, so a function as matcher sees a
      // child's index within its parent.
      if (!matchesOrderComponent(matcher, component, index, components.length)) return [component]
      count++
      return replace(component)
    })
  const top = replaceIn(order)
  // Without this check `first` would also select the first child of each group.
  const edited = isPositional(matcher)
    ? top
    : top.map((component) =>
        component.children ? { ...component, children: replaceIn(component.children) } : component,
      )
  return { order: edited, count }
}

/**
 * Puts a component beside, in place of, or into each one that a matcher selects. Inside other components it is looked for only
 * until one is found.
 */
export function insertComponent(
  order: ComponentOrder,
  matcher: OrderMatcher,
  entry: OrderEntry,
  location: InsertLocation = 'after',
): Edited {
  const added = normalizeEntry(entry)
  // An empty order has no component to match, so the entry becomes the whole order, whatever the
  // location.
  if (order.length === 0 && (matcher === 'first' || matcher === 'last')) return { order: [added], count: 1 }
  let count = 0
  const insertInto = (components: ComponentOrder): ComponentOrder =>
    components.flatMap((component, index) => {
      if (matchesOrderComponent(matcher, component, index, components.length)) {
        count++
        return place(component, added, location)
      }
      // Components at the level being walked are still tested after a match; it is only the way
      // into further children that closes.
      if (!component.children || count > 0 || isPositional(matcher)) return [component]
      return [{ ...component, children: insertInto(component.children) }]
    })
  const edited = insertInto(order)
  return { order: edited, count }
}

function place(found: OrderComponent, added: OrderComponent, location: InsertLocation): OrderComponent[] {
  switch (location) {
    case 'before':
      return [added, found]
    case 'after':
      return [found, added]
    case 'replace':
      return [added]
    case 'asChild':
      return [{ ...found, children: [...(found.children ?? []), added] }]
    default:
      // `satisfies never` makes the compiler point here when a location is added without a case;
      // the error is for callers that aren't type-checked.
      throw new Error(`Invalid location '${location satisfies never}' for inserting component`)
  }
}
