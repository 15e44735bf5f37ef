import { type NewLine, withLine } from '../../design/plan/texts/arranged'
import type { ShownRow } from '../../design/plan/texts/rewritten'
import { isText } from '../../design/scene/OpenScene'
import { plain } from '../../design/scene/texts'
import { askWhetherInstead, askWhetherOn } from './doubts'
import type { Edit, Reader, Shown } from './Edit'
import { hasWords, pairOf, wordsIn } from './Found'
import { askedWith, partedAt, quoteIn } from './grammar'
import { isLook } from './looks'
import { textsMeant, thingsNamed } from './meant'
import { toFront } from './move'
import { partLook } from './restyling'
import { joints, listed, opinions, places, vague, verbs, wherever } from './vocabulary'
import { isOfDesign, onPage, wordsSaid } from './words'

/** "Add “Free drinks” in red", "greens 4.50 to the starters", "also say: Bring a mat": more words. */
export const addition: Reader = (asked, shown) => {
  const told = asked.replace(placeLast, '')
  const order = askedWith(verbs.add, told)
  if (order === undefined && told === asked && !quoteIn(asked)) return undefined
  const { said, ...place } = placed(order ?? told, shown)
  // "(v)" stands behind the name of its dish.
  const remark = /^["“„]?(\([^()]+\))["”“]?$/.exec(said)?.[1]
  if (remark && place.beside) return { texts: new Map([[place.beside, withRemark(place.beside, remark)]]) }
  const quote = quoteIn(said) ?? (asked === asked.toUpperCase() ? undefined : capitals.exec(said)?.[0])
  const look = quote ? said.replace(quote, ' ') : ''
  const words = quote ? { text: quote, isSure: true } : wordsSaid(said)
  if (!words || (!isLook(look) && order === undefined)) return undefined
  if (!words.isSure && isOfDesign(said)) return undefined
  const added = { ...place, text: onPage(words), page: shown.page }
  // "Add cash only" has its words; of "a barbecue" nobody can tell whether it is to be read or seen.
  const isTold = askedWith(telling, told) !== undefined
  if (!words.isSure && !isTold && said.search(unprinted) >= 0) return undefined
  if (!words.isSure && (!isTold || aThing.test(said))) return askWhetherOn(added)
  // Where it says "Children free", "say: Small children free" may be meant for that.
  const isAlike = ({ text }: ShownRow) => / /.test(text) && hasWords(wordsIn(text), added.text)
  const [alike, ...more] = added.beside ? [] : shown.rows.filter(isAlike)
  if (alike && !more[0]) return askWhetherInstead(alike.text, added)
  return {
    ...lineAdded(added),
    ...partLook(look, (block) => isText(block) && plain(block.values['text/text']) === added.text),
  }
}

export const lineAdded = (line: NewLine): Edit => ({
  subject: { thing: `“${line.text}”`, wish: '' },
  plan: (plan) => withLine(plan, line),
})

/** "Put FOUND over it" */
const capitals = /(?<![\p{L}\d])\p{Lu}[\p{Lu}’']{2,}(?:[ -]\p{Lu}[\p{Lu}’']+)*(?![\p{L}\d])/u
const placeLast = new RegExp(`,?(?: bitte| noch| auch| muss| soll)* (?:${places})$`, 'iu')

const withRemark = (row: string, remark: string): string => {
  const pair = pairOf({ text: row, heading: '', page: 0 })
  return pair?.leads === 'last' ? row.replace(pair.first, `${pair.first} ${remark}`) : `${row} ${remark}`
}

/** "After the price", where a line has two of them. */
function rowMeant(where: string, shown: Shown): ShownRow | undefined {
  const [row, ...others] = new Set(textsMeant(where, shown).map((each) => each.row))
  return others.length > 0 ? undefined : row
}

/** The place that somebody names for an addition, and what they say besides: "greens 4.50 to the starters", "Linz after Wien". */
function placed(asked: string, shown: Shown): Omit<NewLine, 'text'> & { readonly said: string } {
  const [title] = shown.rows
  // Only the title stands higher.
  if (title && toFront.test(asked)) return { said: asked.replace(toFront, ''), beside: title.text }
  for (const joint of [joints.under, joints.below, joints.above])
    for (const [said, where] of partedAt(asked, joint)) {
      const row = rowMeant(where, shown) ?? rowMeant(where.split(' ').at(-1) ?? '', shown)
      const isList = row?.isHeading && row !== title
      if (row && (isList || said.endsWith(')') || joint !== joints.under))
        return { said, beside: row.text, isAbove: joint === joints.above }
    }
  return { said: asked }
}

/** "Add", "say", but not "put" and "set", which are said of places and looks as well. */
const telling = listed('also say, say, add, mention, write, include', 'füge?, ergänze?, schreibe?')
const aThing = /^(?:an?|the|some|eine?[nr]?|der|die|das|den) /i

/** "We’re closed on Mondays", "Kinder zahlen nichts": what people who read the design would want to know. */
export const fact: Reader = (asked, { page, rows }) => {
  // What is said of a text that is there is no news, but a wish for that text.
  const isThere = thingsNamed(asked, rows).some((word) => rows.slice(1).some(({ text }) => hasWords([word], text)))
  const isNews =
    news.test(asked) &&
    !isThere &&
    !isOfDesign(asked) &&
    [unprinted, vague, opinions].every((words) => asked.search(words) < 0)
  return isNews ? askWhetherOn({ text: onPage({ text: asked, isSure: false }), page }) : undefined
}
const news =
  /^(?:(?:there|we|es gibt|wir)(?:[’']\p{L}+)? \S|(?:(?:the|our|der|die|das|unsere?) )?[^\s,]+(?: [^\s,]+)? (?:is|are|has|have|gets?|pays?|ist|sind|hat|haben|zahlen) \S|.+ gibt es(?: auch| noch)*$)/iu
/** Complaints, reports and what only concerns who says it. */
const unprinted = wherever(
  "too(?= \\p{L}), (?:has|have) \\p{L}+(?:ed|en), but, not, says?, said, thinks?, was, were, had, i, i[’']m, me, my, mine, they, he, she, his, her, their, it, need, want, ought, wrong, missing",
  'zu(?= \\p{L}), (?!geöffnet|geschlossen)\\p{L}*ge\\p{L}{3,}(?:t|en), aber, nicht, sagt, sagte, meint, findet, war, waren, hatten?, ich, mir, mich, mein\\p{L}*, sie, er, ihm, das, brauch\\p{L}*, bräucht\\p{L}*, falsch, fehlt',
)
