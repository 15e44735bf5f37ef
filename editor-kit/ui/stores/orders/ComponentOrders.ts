import { observable, runInAction } from 'mobx'
import { defaultOrders } from './defaultOrders'
import { type InsertLocation, insertComponent, type OrderUpdate, removeComponents, updateComponents } from './editOrder'
import { type AreaId, areaIds, interfaceAreas } from './interfaceAreas'
import { type ComponentOrder, copyOrder, hashOrder, normalizeEntry, type OrderEntry } from './OrderComponent'
import { matchesOrderContext, type OrderContext } from './OrderContext'
import type { OrderMatcher } from './OrderMatcher'

interface ContextOrder {
  readonly context: OrderContext
  readonly components: ComponentOrder
  readonly hash: number
}

export interface HashedOrder {
  readonly components: ComponentOrder
  /** Another one when ids come, go or are replaced. */
  readonly hash: number
}

/** Where an order stands: in an area, at one of its places, for a state of the editor. */
export interface OrderPlace {
  readonly at?: string
  readonly when?: OrderContext
}

export interface EditedOrder {
  /** How many components were changed, removed or inserted. */
  readonly count: number
  /** A copy of the order as it is now. */
  readonly order: ComponentOrder
}

const nothing: HashedOrder = { components: [], hash: 0 }

/**
 * What stands where in the editor's bars, menus and panels. Each area keeps an order for each state that one was set for; where the
 * edit mode has none of its own, that of `Transform` holds.
 */
export class ComponentOrders {
  private readonly orders = observable.map<string, readonly ContextOrder[]>({}, { deep: false })

  constructor() {
    for (const { area, context, order } of defaultOrders) this.set(area, order, { when: context })
  }

  get(area: AreaId, place: OrderPlace = {}): HashedOrder {
    return this.find(area, place) ?? nothing
  }

  set(area: AreaId, order: readonly OrderEntry[], { at, when }: OrderPlace = {}): void {
    this.store(area, at, when ?? interfaceAreas[area].byDefault, order.map(normalizeEntry))
  }

  update(area: AreaId, matcher: OrderMatcher, update: OrderUpdate, place?: OrderPlace): EditedOrder {
    return this.edit(area, place, (order) => updateComponents(order, matcher, update))
  }

  remove(area: AreaId, matcher: OrderMatcher, place?: OrderPlace): EditedOrder {
    return this.edit(area, place, (order) => removeComponents(order, matcher))
  }

  insert(
    area: AreaId,
    matcher: OrderMatcher,
    entry: OrderEntry,
    location?: InsertLocation,
    place?: OrderPlace,
  ): EditedOrder {
    return this.edit(area, place, (order) => insertComponent(order, matcher, entry, location))
  }

  /** Empties the areas that hosts fill; those with views of their own keep what they show. */
  clearAllOrders(): void {
    runInAction(() => {
      for (const area of areaIds.filter((id) => !interfaceAreas[id].field))
        for (const key of keysOf(area)) this.orders.delete(key)
    })
  }

  private edit(
    area: AreaId,
    place: OrderPlace = {},
    change: (order: ComponentOrder) => { order: ComponentOrder; count: number },
  ): EditedOrder {
    // Without a state, the areas with views of their own have no order to edit.
    const found = this.find(area, { at: place.at, when: place.when ?? { editMode: 'Transform' } })
    if (!found) return { count: 0, order: [] }
    const { order, count } = change(found.components)
    if (count > 0) this.store(area, place.at, found.context, order)
    return { count, order: copyOrder(order) }
  }

  private find(area: AreaId, { at, when }: OrderPlace): ContextOrder | undefined {
    const { byDefault, field } = interfaceAreas[area]
    const request = when ?? byDefault
    const stored = this.orders.get(keyOf(area, at)) ?? []
    return (
      stored.find(({ context }) => matchesOrderContext(context, request, field)) ??
      (field ? undefined : stored.find(({ context }) => context.editMode === 'Transform'))
    )
  }

  private store(area: AreaId, at: string | undefined, when: OrderContext, components: ComponentOrder): void {
    const key = keyOf(area, at)
    const stored = this.orders.get(key) ?? []
    const { field } = interfaceAreas[area]
    const index = stored.findIndex(({ context }) => matchesOrderContext(context, when, field))
    const next = { context: stored[index]?.context ?? when, components, hash: hashOrder(components) }
    runInAction(() => this.orders.set(key, index < 0 ? [...stored, next] : stored.with(index, next)))
  }
}

function keyOf(area: AreaId, at?: string): string {
  const { positions, needsPosition } = interfaceAreas[area]
  if (!positions) return area
  const position = at ?? (needsPosition ? undefined : positions[0])
  if (!positions.includes(position ?? '')) {
    const name = area === 'zv.zelvan.dock' ? 'dock' : 'canvas bar'
    throw new Error(`Invalid ${name} position '${position}'`)
  }
  return `${area}@${position}`
}

const keysOf = (area: AreaId) => (interfaceAreas[area].positions ?? [undefined]).map((at) => keyOf(area, at))
