import { isPlaced, readLedger, toldIn } from '../../design/plan/brief/ledger'
import { numberFrom } from '../../design/plan/brief/numbersIn'
import { doubtfulIn } from '../../design/plan/brief/reading/doubtfulIn'
import { hasKind, says, unprintable } from '../../design/plan/brief/vocabulary'
import { isSpoken } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { pagesWanted, severalSheets } from '../../design/plan/format/planPages'
import { mostSeconds, secondsWanted } from '../../design/plan/format/secondsIn'
import { speechIn } from '../answers/speech'

import { unheededIn } from './unheeded'

/** More of them than these are copies. */
const mostSheets = 5

/** What the agent says in the end of all that the brief asked for and didn't get. */
export function shortfall(brief: string, plan: DesignPlan): string {
  const { setup, pages, texts, seconds } = plan
  const ledger = readLedger(brief)
  const told = toldIn(ledger)
  const wanted = pagesWanted(told, setup, pages.length) ?? 0
  const isOne = pages.length === 1 || setup === 'two-sides'
  const sheets = isOne ? numberFrom(severalSheets.exec(brief)?.[1] ?? 'one') : 1
  const { say, quoted, list } = speechIn(texts.language)
  const unheeded = unheededIn(ledger, plan)
  const known = [...unheeded, ...ledger.filter(isPlaced).map(({ text }) => text)]
  const missing = doubtfulIn(brief).filter(
    (text) => !isSpoken(text) && hasKind(text) && !known.some((each) => each.includes(text) || text.includes(each)),
  )
  const [left, lost] = [unheeded, missing].map((said) => list(said.map(quoted)))
  return [
    wanted > pages.length &&
      say(
        `You asked for ${wanted} pages; I made ${pages.length}.`,
        `Du wolltest ${wanted} Seiten; ${pages.length} sind da.`,
      ),
    seconds !== undefined &&
      (secondsWanted(told) ?? 0) > mostSeconds &&
      say(`A film takes ${mostSeconds} seconds at most.`, `Ein Film dauert höchstens ${mostSeconds} Sekunden.`),
    sheets > 1 &&
      sheets <= mostSheets &&
      say(
        'I made one of them; the others need a chat of their own.',
        'Eines davon ist da; die anderen brauchen je einen eigenen Chat.',
      ),
    setup === 'product-mockup' &&
      says(brief, unprintable) &&
      say('I can only show it on a T-shirt.', 'Ich kann es nur auf einem T-Shirt zeigen.'),
    left && say(`I left this out: ${left}.`, `Das habe ich nicht umgesetzt: ${left}.`),
    lost &&
      say(
        `Not on the page: ${lost}. Tell me if it should be.`,
        `Nicht auf der Seite steht: ${lost}. Sag Bescheid, falls doch.`,
      ),
  ]
    .filter(Boolean)
    .join(' ')
}
