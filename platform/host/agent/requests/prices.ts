import { valuesIn } from '../../design/values/valuesIn'
import { raised } from '../../design/values/writtenLike'
import type { Reader } from './Edit'
import { hasWords, textsWith, textWith, valuesOf } from './Found'
import { meaningIn } from './grammar'
import { thingsNamed } from './meant'
import { every, type Meanings, wherever } from './vocabulary'

const directions: Meanings<1 | -1> = [
  [wherever('down, lower, reduce, cheaper, less', 'runter, senken?, billiger, günstiger, weniger'), -1],
  [
    wherever('up, more, higher, raise, raised, increase, more expensive', 'rauf, mehr, hoch, höher, erhöhen?, teurer'),
    1,
  ],
]
/** A new price that is said itself: "raise it to £9". */
const isGoal = / (?:to|auf) [€£$]?\d|[“"”„:]/

/** "All prices up by 50 cents", "tickets £2 cheaper" */
export const raise: Reader = (asked, { plan, rows }) => {
  const said = asked
    .replace(/(?<!\p{L})(?:an?|one|einen?) (?=euro|pound|dollar|franken)/iu, '1 ')
    .replace(/(?<=\d)p(?!\p{L})/iu, ' pence')
  const [price, ...others] = valuesIn(said).filter((value) => value.kind === 'price')
  const direction = meaningIn(directions, said)
  if (!direction || !price || others[0] || isGoal.test(asked)) return undefined
  const rest = directions.reduce((text, [words]) => text.replace(words, ' '), said.replace(price.text, ' '))
  const words = thingsNamed(rest.replace(every, ' '), rows)
  const found = rows
    .flatMap(valuesOf)
    .filter(({ kind, row }) => kind === 'price' && hasWords(words, row.text, row.heading ?? ''))
  const by = direction * price.amount
  const texts = textsWith(found, (each) => textWith(each, raised(each.text, by, plan.texts.language)))
  return found.length > 0 ? { texts } : undefined
}
