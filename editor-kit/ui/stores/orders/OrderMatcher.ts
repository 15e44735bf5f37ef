import { dequal } from 'dequal'
import type { OrderComponent } from './OrderComponent'

/** Which components of an order are meant: by place, by id, by a test, or by some of their fields. */
export type OrderMatcher =
  | 'first'
  | 'last'
  | number
  | (string & {})
  | ((component: OrderComponent, index: number) => boolean)
  | Readonly<Partial<OrderComponent>>

/** A place means one component of the order itself, never one inside another. */
export const isPositional = (matcher: OrderMatcher): boolean =>
  matcher === 'first' || matcher === 'last' || typeof matcher === 'number'

export function matchesOrderComponent(
  matcher: OrderMatcher,
  component: OrderComponent,
  index: number,
  length: number,
): boolean {
  if (matcher === 'first') return index === 0
  if (matcher === 'last' || matcher === -1) return index === length - 1
  if (typeof matcher === 'number') return index === matcher
  if (typeof matcher === 'string') return component.id === matcher
  if (typeof matcher === 'function') return matcher(component, index)
  return Object.entries(matcher).every(([field, value]) => dequal(component[field], value))
}
