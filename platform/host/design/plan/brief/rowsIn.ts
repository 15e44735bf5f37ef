import type { Occasion } from '../texts/copy'
import { dishesIn } from './dishesIn'
import { figuresIn } from './figuresIn'
import { offersIn } from './offersIn'
import { sessionsIn } from './sessionsIn'

export interface Listed {
  readonly occasion: Occasion
  readonly rows: readonly string[]
}

/** What a brief lists, one to a line: with prices, by courses, counted, or as a timetable. */
export function rowsIn(brief: string): Listed | undefined {
  const lists = [
    ['menu', offersIn],
    ['menu', dishesIn],
    ['figures', figuresIn],
    ['event', sessionsIn],
  ] as const
  for (const [occasion, read] of lists) {
    const rows = read(brief)
    if (rows.length > 0) return { occasion, rows }
  }
  return undefined
}
