/*
 * Reads and edits the lists of components that make up bars and menus, all kept in the `orders` of
 * the user interface store. General methods take a request that names area, place and context; the
 * narrower ones for the dock and the single bars fix the area themselves. Edits over several
 * places go through `editPlaces`, which sums them into one answer. Area names are checked at run
 * time: setting a whole order throws on an unknown one, while reading, updating and removing log
 * an error and answer with nothing.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  type AreaId,
  areaIds,
  type ComponentOrder,
  copyOrder,
  type EditedOrder,
  type InsertLocation,
  interfaceAreas,
  isAreaId,
  isPositional,
  matchesOrderComponent,
  normalizeEntry,
  type OrderComponent,
  type OrderContext,
  type OrderEntry,
  type OrderMatcher,
  type OrderPlace,
  type OrderUpdate,
  type StoreLogger,
  type UserInterfaceStore,
} from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'

type Order = readonly OrderEntry[]

/** Editors offer the known ones. A text that comes from elsewhere is checked when it is used. */
type AreaName = AreaId | (string & {})

/** Where an order stands: in which area, at which of its places, for which state of the editor. */
interface OrderRequest extends OrderPlace {
  readonly in: AreaName
}

/**
 * Without `at`, the edit covers all places of an area.
 */
interface MatchRequest extends OrderPlace {
  /** One area, several, or a pattern over their ids. */
  readonly in: AreaName | readonly AreaName[]
  readonly match: OrderMatcher
}

/**
 * `before` goes ahead of `after`, and `position` counts only when neither is given. With none of
 * the three, the entries go to the end.
 */
interface InsertRequest extends OrderRequest {
  readonly before?: OrderMatcher
  readonly after?: OrderMatcher
  readonly position?: 'start' | 'end' | number
}

interface UpdatedOrder {
  /**
   * Summed over the places that were edited.
   */
  readonly updated: number
  readonly order: ComponentOrder
}

interface RemovedOrder {
  readonly removed: number
  readonly order: ComponentOrder
}

interface InsertedOrder {
  readonly inserted: boolean
  readonly order: ComponentOrder
}

const dock = 'zv.zelvan.dock'
const canvasBar = 'zv.zelvan.canvas.bar'
const inspectorBar = 'zv.zelvan.inspector.bar'
const canvasMenu = 'zv.zelvan.canvas.menu'
const navigationBar = 'zv.zelvan.navigation.bar'

/** What stands where in the editor's bars and menus, read and changed from outside. Every order that is handed out is a copy. */
export abstract class ComponentOrdersAPI {
  protected constructor(
    protected readonly userInterfaceStore: UserInterfaceStore,
    protected readonly trelvo: EditorObject,
    protected readonly log: StoreLogger,
  ) {}

  private get orders() {
    return this.userInterfaceStore.orders
  }

  setComponentOrder({ in: area, at, when }: OrderRequest, order: Order): void {
    if (!isAreaId(area)) throw new Error(`Invalid UI area: ${area}`)
    if (area === dock && at !== undefined && !interfaceAreas[dock].positions?.includes(at))
      throw new Error(`Invalid dock position '${at}'. Valid positions: 'left', 'right', 'bottom'.`)
    requirePosition(area, at)
    this.orders.set(area, order, { at, when })
  }

  getComponentOrder({ in: area, at, when }: OrderRequest): OrderComponent[] {
    if (!this.isKnown(area, 'Unknown UI area')) return []
    requirePosition(area, at)
    // Without `at`, the places are joined in the order in which the area lists them.
    const places = at === undefined ? placesOf(area) : [at]
    return places.flatMap((place) => copyOrder(this.orders.get(area, { at: place, when }).components))
  }

  /**
   * Gives a single result for an area named plainly, and a record by area id for a pattern or a
   * list.
   */
  updateOrderComponent(request: MatchRequest, update: OrderUpdate): UpdatedOrder | Record<string, UpdatedOrder> {
    return this.forAreas(request, 'updateOrderComponent', asUpdated, (area, match, place) =>
      this.orders.update(area, match, update, place),
    )
  }

  removeOrderComponent(request: MatchRequest): RemovedOrder | Record<string, RemovedOrder> {
    return this.forAreas(request, 'removeOrderComponent', asRemoved, (area, match, place) =>
      this.orders.remove(area, match, place),
    )
  }

  /**
   * Builds the complete new order first and writes it in a single step at the end, so a component
   * that isn't found leaves the store as it was. The entries go in as one block, in the order
   * given.
   */
  insertOrderComponent(
    request: InsertRequest,
    entries: OrderEntry | readonly OrderEntry[],
  ): InsertedOrder & { readonly insertedCount: number } {
    const { in: area, when, before, after, position } = request
    const added = [entries].flat().map((entry) => normalizeEntry(entry as OrderEntry))
    // An empty list of entries needs no place, as it ends without writing.
    if (isAreaId(area) && added.length > 0) requirePosition(area, request.at)
    const beside = before ?? after
    // A pattern becomes a function first, which the strict form lets through unchanged; a record
    // of fields becomes an exact comparison.
    const matcher = beside === undefined ? undefined : toStrictMatcher(toOrderMatcher(beside))
    // A place that is named wins. Otherwise the dock is searched for the component, as it may
    // stand in any of the dock's places.
    const at = request.at ?? this.placeHolding(area, matcher, when)
    // For an unknown area this logs and goes on with an empty order. The write further down then
    // throws, unless there is nothing to write.
    const current = this.isKnown(area, 'Unknown UI area')
      ? this.orders.get(area, { at: at ?? placesOf(area)[0], when }).components
      : []
    // Nothing to add gives undefined at once. Without a component to stand beside, `position`
    // decides: with -1 in a list of three, the entries go in at index 2, ahead of the last.
    const order =
      added.length === 0
        ? undefined
        : matcher === undefined
          ? current.toSpliced(indexOfPosition(position, current.length), 0, ...added)
          : insertBeside(current, matcher, added, before === undefined)
    if (!order) return { inserted: false, insertedCount: 0, order: copyOrder(current) }
    this.setComponentOrder({ in: area, at, when }, order)
    return { inserted: true, insertedCount: added.length, order: copyOrder(order) }
  }

  getOrderContext({ in: area }: { in: AreaName }): OrderContext {
    // What is stored for the area is spread last, so an edit mode stored there goes before the
    // engine's.
    return {
      editMode: this.trelvo.engine.editor.getEditMode(),
      ...this.userInterfaceStore.getActiveOrderContext(area),
    }
  }

  setOrderContext({ in: area }: { in: AreaName }, context: OrderContext): void {
    this.userInterfaceStore.setActiveOrderContext(area, context)
  }

  setDockOrder(order: Order, when?: OrderContext): void {
    // The whole order goes to the left place and the others are emptied. It is one action, so that
    // observers don't see the new order beside what is left of the old.
    runInAction(() => {
      for (const at of placesOf(dock)) this.orders.set(dock, at === 'left' ? order : [], { at, when })
    })
  }
  getDockOrder(when?: OrderContext): OrderComponent[] {
    // No place is named, so the components of all dock places come back as one list.
    return this.getComponentOrder({ in: dock, when })
  }
  updateDockOrderComponent(match: OrderMatcher, update: OrderUpdate, when?: OrderContext): UpdatedOrder {
    // Runs at every dock place, so the count adds up what was changed in each of them.
    return asUpdated(this.editPlaces(dock, { when }, (place) => this.orders.update(dock, match, update, place)))
  }
  removeDockOrderComponent(match: OrderMatcher, when?: OrderContext): RemovedOrder {
    return asRemoved(this.editPlaces(dock, { when }, (place) => this.orders.remove(dock, match, place)))
  }
  insertDockOrderComponent(
    match: OrderMatcher,
    entry: OrderEntry,
    location?: InsertLocation,
    when?: OrderContext,
  ): InsertedOrder {
    // Places are tried in turn, and the first that takes the entry ends the search, so that it
    // isn't inserted again at the next. Empty places are passed over.
    const filled = placesOf(dock).filter((at) => this.orders.get(dock, { at, when }).components.length > 0)
    for (const at of filled) {
      const result = asInserted(this.orders.insert(dock, match, entry, location, { at, when }))
      if (result.inserted) return result
    }
    // Reached when no filled place took the entry or the whole dock is empty; the left place then
    // gives the answer.
    return asInserted(this.orders.insert(dock, match, entry, location, { at: 'left', when }))
  }

  setCanvasBarOrder(order: Order, at: string, when?: OrderContext): void {
    this.orders.set(canvasBar, order, { at, when })
  }
  getCanvasBarOrder(at: string, when?: OrderContext): OrderComponent[] {
    return copyOrder(this.orders.get(canvasBar, { at, when }).components)
  }
  updateCanvasBarOrderComponent(
    match: OrderMatcher,
    update: OrderUpdate,
    at: string,
    when?: OrderContext,
  ): UpdatedOrder {
    return asUpdated(this.orders.update(canvasBar, match, update, { at: topOrBottom(at), when }))
  }
  removeCanvasBarOrderComponent(match: OrderMatcher, at: string, when?: OrderContext): RemovedOrder {
    return asRemoved(this.orders.remove(canvasBar, match, { at: topOrBottom(at), when }))
  }
  insertCanvasBarOrderComponent(
    match: OrderMatcher,
    entry: OrderEntry,
    at: string,
    location?: InsertLocation,
    when?: OrderContext,
  ): InsertedOrder {
    return asInserted(this.orders.insert(canvasBar, match, entry, location, { at: topOrBottom(at), when }))
  }

  /**
   * These are fields, not methods: each holds a function tied to this instance and to one area, so
   * it still works when handed on without its object. Building them reads nothing from the store,
   * as `orders` is looked up at each call.
   */
  setInspectorBarOrder = this.setterOf(inspectorBar)
  getInspectorBarOrder = this.getterOf(inspectorBar)
  updateInspectorBarOrderComponent = this.updaterOf(inspectorBar)
  removeInspectorBarOrderComponent = this.removerOf(inspectorBar)
  insertInspectorBarOrderComponent = this.inserterOf(inspectorBar)

  setCanvasMenuOrder = this.setterOf(canvasMenu)
  getCanvasMenuOrder = this.getterOf(canvasMenu)
  updateCanvasMenuOrderComponent = this.updaterOf(canvasMenu)
  removeCanvasMenuOrderComponent = this.removerOf(canvasMenu)
  insertCanvasMenuOrderComponent = this.inserterOf(canvasMenu)

  setNavigationBarOrder = this.setterOf(navigationBar)
  getNavigationBarOrder = this.getterOf(navigationBar)
  updateNavigationBarOrderComponent = this.updaterOf(navigationBar)
  removeNavigationBarOrderComponent = this.removerOf(navigationBar)
  insertNavigationBarOrderComponent = this.inserterOf(navigationBar)

  private setterOf(area: AreaId) {
    return (order: Order, when?: OrderContext): void => this.orders.set(area, order, { when })
  }
  private getterOf(area: AreaId) {
    return (when?: OrderContext): OrderComponent[] => copyOrder(this.orders.get(area, { when }).components)
  }
  private updaterOf(area: AreaId) {
    return (match: OrderMatcher, update: OrderUpdate, when?: OrderContext) =>
      asUpdated(this.orders.update(area, match, update, { when }))
  }
  private removerOf(area: AreaId) {
    return (match: OrderMatcher, when?: OrderContext) => asRemoved(this.orders.remove(area, match, { when }))
  }
  private inserterOf(area: AreaId) {
    return (match: OrderMatcher, entry: OrderEntry, location?: InsertLocation, when?: OrderContext) =>
      asInserted(this.orders.insert(area, match, entry, location, { when }))
  }

  /** Edits an area at one place or at all of them, as one change. */
  private editPlaces(area: AreaId, { at, when }: OrderPlace, edit: (place: OrderPlace) => EditedOrder): EditedOrder {
    // No place means every place. For the canvas bar, a given name is first brought to top or
    // bottom.
    const places = at === undefined ? placesOf(area) : [area === canvasBar ? topOrBottom(at) : at]
    // Observers are told once, after the last place is done.
    const results = runInAction(() => places.map((place) => edit({ at: place, when })))
    // One hit at the first place and two at the second give a count of 3, and the orders of both
    // are joined in that sequence.
    return {
      count: results.reduce((sum, { count }) => sum + count, 0),
      order: results.flatMap(({ order }) => order),
    }
  }

  /**
   * Turns the matcher into its final form once, then edits each area asked for and has `answer`
   * put the result into the caller's shape. `name` serves only the log.
   */
  private forAreas<Result>(
    { in: asked, match, ...place }: MatchRequest,
    name: string,
    answer: (edited: EditedOrder) => Result,
    edit: (area: AreaId, match: OrderMatcher, place: OrderPlace) => EditedOrder,
  ): Result | Record<string, Result> {
    const matcher = toOrderMatcher(match)
    // An unknown area counts as zero edits and doesn't stop the others in a list.
    const editArea = (area: string) =>
      answer(
        this.isKnown(area, `Unknown UI area in ${name}`)
          ? this.editPlaces(area, place, (exact) => edit(area, matcher, exact))
          : { count: 0, order: [] },
      )
    // Only a plain name gives the bare result. A list gives a record even if it holds a single
    // area.
    if (typeof asked === 'string' && !asked.includes('*')) return editArea(asked)
    // A pattern is compared with known ids only: `zv.zelvan.*.bar` takes in the canvas, inspector
    // and navigation bars, but not the dock. One that fits nothing gives an empty record and no
    // log entry.
    const areas = typeof asked === 'string' ? areaIds.filter((area) => matchesGlob(area, asked)) : asked
    return Object.fromEntries(areas.map((area) => [area, editArea(area)]))
  }

  /** The place of the dock in which the component stands beside which one wants to insert. */
  private placeHolding(area: string, matcher: OrderMatcher | undefined, when?: OrderContext): string | undefined {
    // A positional matcher names a spot, not a component, so it can't tell one place from another.
    if (area !== dock || matcher === undefined || isPositional(matcher)) return undefined
    return placesOf(dock).find((at) => {
      const { components } = this.orders.get(dock, { at, when })
      // Looks at the components of a place and at their direct children, the same depth that
      // `insertBeside` reaches.
      return indexOfMatch(components, matcher) >= 0 || components.some((parent) => indexInside(parent, matcher) >= 0)
    })
  }

  /**
   * Logs as it checks, so it suits callers that can go on after a wrong name; those that can't use
   * `isAreaId` and throw.
   */
  private isKnown(area: string, problem: string): area is AreaId {
    if (isAreaId(area)) return true
    this.log(`[TRELVO] ${problem}: "${area}". Valid areas: ${areaIds.join(', ')}`, 'Error')
    return false
  }
}

/**
 * An area without places yields one undefined entry, so that loops over places still run once for
 * it.
 */
const placesOf = (area: AreaId): readonly (string | undefined)[] => interfaceAreas[area].positions ?? [undefined]

const asUpdated = ({ count, order }: EditedOrder): UpdatedOrder => ({ updated: count, order })
const asRemoved = ({ count, order }: EditedOrder): RemovedOrder => ({ removed: count, order })
/**
 * The store's count becomes a plain yes or no.
 */
const asInserted = ({ count, order }: EditedOrder): InsertedOrder => ({ inserted: count > 0, order })

/**
 * Anything but `top` counts as `bottom`, so an unexpected name is not refused.
 */
const topOrBottom = (at: string) => (at === 'top' ? 'top' : 'bottom')

function requirePosition(area: AreaId, at: string | undefined): void {
  // An empty text counts as no place, too.
  if (interfaceAreas[area].needsPosition && !at)
    throw new Error("Canvas bar requires 'at' position ('top' or 'bottom')")
}

/** Ids with `*` select whatever they match. */
function toOrderMatcher(matcher: OrderMatcher): OrderMatcher {
  // Only a text with a star needs translating; plain ids, numbers, records and functions pass as
  // they are.
  if (typeof matcher !== 'string' || !matcher.includes('*')) return matcher
  return ({ id }: OrderComponent) => matchesGlob(id, matcher)
}

/** `*` stands for any run of characters, and `?` makes the character before it optional. */
const matchesGlob = (id: string, pattern: string): boolean =>
  new RegExp(`^${pattern.replace(/[.+^${}()|[\]\\]/g, '\\$&').replaceAll('*', '.*')}$`).test(id)

/** Where one inserts, lists and records in a component are meant themselves, not others that say the same. */
function toStrictMatcher(matcher: OrderMatcher): OrderMatcher {
  if (typeof matcher !== 'object') return matcher
  // Fields that the record doesn't name play no part in the comparison.
  return (component: OrderComponent) => Object.entries(matcher).every(([field, value]) => component[field] === value)
}

/**
 * In a list of three, -1 gives 2, -5 is held at 0 and 7 at 3. Anything but `start` or a number
 * means the end.
 */
function indexOfPosition(position: InsertRequest['position'], length: number): number {
  if (position === 'start') return 0
  if (typeof position !== 'number') return length
  return position < 0 ? Math.max(0, length + position) : Math.min(position, length)
}

/**
 * A negative number counts from the end: -1 in a list of four is index 3. One that reaches past
 * the start gives -1, the same as not found.
 */
const indexOfMatch = (order: ComponentOrder, matcher: OrderMatcher): number =>
  typeof matcher === 'number' && matcher < 0
    ? Math.max(-1, order.length + matcher)
    : order.findIndex((component, index) => matchesOrderComponent(matcher, component, index, order.length))

/**
 * A component without children counts as an empty list, in which nothing is found.
 */
const indexInside = ({ children = [] }: OrderComponent, matcher: OrderMatcher) => indexOfMatch(children, matcher)

/** Puts components as one block beside the first that a matcher selects, at the top or inside another. */
function insertBeside(
  order: ComponentOrder,
  matcher: OrderMatcher,
  added: ComponentOrder,
  isAfter: boolean,
): ComponentOrder | undefined {
  const index = indexOfMatch(order, matcher)
  // Beside the component at index 1, the block goes in at 2 when `isAfter` is set and at 1
  // otherwise.
  if (index >= 0) return order.toSpliced(index + Number(isAfter), 0, ...added)
  // A position holds for this list itself and is not looked up inside its components.
  if (isPositional(matcher)) return undefined
  const place = order.findIndex((component) => indexInside(component, matcher) >= 0)
  const parent = order[place]
  // When no component holds a match, `place` is -1, and reading an array at -1 gives undefined.
  if (!parent) return undefined
  // The children are known to hold a match by now, so this call ends at its own first search.
  const children = insertBeside(parent.children ?? [], matcher, added, isAfter)
  // `with` and the spread make a new list and a new parent, so the order that was read from the
  // store is not altered.
  return order.with(place, { ...parent, children })
}
