import { bare } from './grammar'
import { called, listed } from './vocabulary'

/** A place that somebody names: before or behind something, at an end, or on a page. */
export interface Where {
  /** What is beside it, in the person's words. */
  readonly beside?: string
  /** Before (0) or behind (1) that, or all others. */
  readonly distance?: 0 | 1
  /** Where neither is said it may be a page or a list: "on slide 2", "to the starters". */
  readonly within?: string
}

const closely = /^(?:(?:right|just|directly|immediately|small|direkt|gleich|ganz|noch|klein) )+/i
const first = called(
  'start, the start, the beginning, to the (?:very )?(?:front|start|top|beginning), first, on top, at the (?:very )?(?:top|start|beginning|front), the first(?: one)?, up, higher(?: up)?, further up, to first place',
  'anfang, der anfang, nach (?:ganz )?vorne?, an den anfang, am anfang, zuerst, als erste[rs]?, an (?:die )?(?:erste[r]? stelle|spitze), (?:nach )?(?:ganz )?oben(?: hin)?, (?:ganz )?vorne, höher, weiter (?:nach )?oben',
)
const last = called(
  '(?:to|at|in) the (?:very )?(?:end|bottom|back), last, the last(?: one)?, down, lower(?: down)?, further down, below, underneath, at the foot',
  'ans (?:ganz )?ende, am (?:ganz )?ende, (?:ans?|zum) schluss, als letzte[rs]?(?: zeile)?, nach (?:ganz )?hinten, (?:nach )?(?:ganz )?unten(?: hin)?, darunter, drunter, tiefer, weiter (?:nach )?unten',
)
const starting = (...words: readonly string[]) => new RegExp(`^(?:${listed(...words)}) (?=\\S)`, 'iu')
const before = starting('above, over, before, in front of, ahead of, on top of', 'über, vor, oberhalb (?:von|der|des)')
const behind = starting(
  'below, under, underneath, beneath, beside, next to, after, behind, following, between',
  'unter, neben, nach, hinter, zwischen, unterhalb (?:von|der|des)',
)
const inside = starting(
  'on, in, into, at, to, onto, from, for, of',
  'auf, in, im, ins, an, am, bei, beim, zu, zum, zur, von, vom, für',
)

export function whereIn(said = ''): Where {
  const words = said.trim().replace(closely, '')
  if (first.test(words)) return { distance: 0 }
  if (last.test(words)) return { distance: 1 }
  if (before.test(words)) return { beside: words.replace(before, ''), distance: 0 }
  // Between two things is behind the first of them.
  if (behind.test(words)) return { beside: words.replace(behind, '').split(/ (?:and|und) /i)[0], distance: 1 }
  return words ? { within: bare(words.replace(inside, '')) } : {}
}
