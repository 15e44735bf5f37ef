import type { Span } from '../../design/values/valuesIn'
import type { Mark } from './reading/marks'

/** What an order is mainly about. The other marks belong to one of these. */
export type OrderKind = Exclude<Mark, 'old' | 'thing' | 'where'>

/** One thing that a person wants of their design, in the words that matter of what they say. */
export interface Order extends Span {
  readonly kind: OrderKind
  /** What is to be read or seen, how something is to look, or what is to go. */
  readonly text: string
  /** What gives way to it, looks so, or changes places with it. */
  readonly about?: string
  readonly where?: string
  /** What is to stand on a new page. */
  readonly lines: readonly string[]
  /** What is said right beside it. */
  readonly besides: string
  /** How sure the reader is of it, from 0 to 1. */
  readonly certainty: number
  /** All of it, as it was said. */
  readonly said: string
}
