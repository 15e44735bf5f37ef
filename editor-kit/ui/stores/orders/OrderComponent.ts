/** One entry of a component order: which registered component stands there, and what it is given. */
export interface OrderComponent {
  readonly id: string
  /** Tells entries of the same component apart. */
  readonly key?: string
  readonly children?: readonly OrderComponent[]
  /** Handed to the component. */
  readonly [payload: string]: unknown
}

/** A plain text stands for the entry with that id. */
export type OrderEntry = string | OrderComponentInput
interface OrderComponentInput extends Omit<OrderComponent, 'children'> {
  readonly id: string
  readonly children?: readonly OrderEntry[]
}

export type ComponentOrder = readonly OrderComponent[]

export function normalizeEntry(entry: OrderEntry): OrderComponent {
  if (typeof entry === 'string') return { id: entry }
  const { children, ...component } = entry
  return children ? { ...component, children: children.map(normalizeEntry) } : component
}

/** A copy that whoever gets it may change. */
export const copyOrder = (order: ComponentOrder): OrderComponent[] => order.map(copyPlain)

/** Records and lists to any depth; functions, elements and the like are handed on. */
function copyPlain<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(copyPlain) as Value
  if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) return value
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, copyPlain(part)])) as Value
}

/** Stands for the ids of an order, wherever they stand in it. */
export function hashOrder(order: ComponentOrder): number {
  const ids = order.flatMap(({ id, children = [] }) => [id, ...children.map((child) => child.id)])
  // Exclusive or takes the low 32 bits of each.
  return ids.reduce((hash, id) => hash ^ cyrb53Hash(id), 0)
}

/** A hash of 53 bits over a text's code units. */
export function cyrb53Hash(text: string, seed = 0): number {
  let high = 0xdeadbeef ^ seed
  let low = 0x41c6ce57 ^ seed
  for (let index = 0; index < text.length; index++) {
    const unit = text.charCodeAt(index)
    high = Math.imul(high ^ unit, 2654435761)
    low = Math.imul(low ^ unit, 1597334677)
  }
  high = Math.imul(high ^ (high >>> 16), 2246822507) ^ Math.imul(low ^ (low >>> 13), 3266489909)
  low = Math.imul(low ^ (low >>> 16), 2246822507) ^ Math.imul(high ^ (high >>> 13), 3266489909)
  return 4294967296 * (2097151 & low) + (high >>> 0)
}
