import { consistsOf } from '../../design/plan/brief/wholly'
import { type NewLine, withLine } from '../../design/plan/texts/arranged'
import type { ShownRow } from '../../design/plan/texts/rewritten'
import { isText } from '../../design/scene/OpenScene'
import { plain } from '../../design/scene/texts'
import { askWhetherInstead, askWhetherOn } from './doubts'
import type { Edit, Reader, Shown } from './Edit'
import { hasWords, pairOf, wordsIn } from './Found'
import { askedWith, isOrder, partedAt, quoteIn } from './grammar'
import { isLook } from './looks'
import { textsMeant, thingsNamed } from './meant'
import { toFront } from './move'
import { partLook } from './restyling'
import { noLogo } from './styles'
import { fillers, joints, listed, opinions, places, things, vague, verbs, wherever } from './vocabulary'
import { isOfDesign, onPage, wordsSaid } from './words'

/** "Add “Free drinks” in red", "greens 4.50 to the starters", "also say: Bring a mat": more words. */
export const addition: Reader = (asked, shown) => {
  const told = asked.replace(placeLast, '')
  const order = askedWith(verbs.add, told)
  if (order === undefined && told === asked && !quoteIn(asked)) return undefined
  // In English a capital after the verb begins a text: "put Thank you underneath".
  const title = shown.plan.texts.language === 'en' ? /^(?:put|insert) (\p{Lu}.*)$/u.exec(told)?.[1] : undefined
  const { said, ...place } = placed(order === undefined ? told : (title ?? order), shown)
  // "(v)" stands behind the name of its dish.
  const remark = /^["“„]?(\([^()]+\))["”“]?$/.exec(said)?.[1]
  if (remark && place.beside) return { texts: new Map([[place.beside, withRemark(place.beside, remark)]]) }
  // "Say: Bring a mat", "put FOUND over it"
  const marked = order !== undefined && /^[^:“"„]*: /.test(told) && !said.includes(': ') ? said : undefined
  const quote = quoteIn(said) ?? marked ?? (asked === asked.toUpperCase() ? undefined : capitals.exec(said)?.[0])
  // "The names of our sponsors" are no words for the page, even where they are marked as such.
  if (/^(?:the )?(?:names?|list) of (?:our|my) /i.test(quote ?? '')) return undefined
  if (!shown.plan.logo && quote && /logo$/i.test(quote)) return { failed: noLogo }
  const look = quote ? said.replace(quote, ' ').replace(besides, ' ') : ''
  const words = quote ? { text: quote, isSure: true } : wordsSaid(said)
  if (!words || (!isLook(look) && (order === undefined || isOfDesign(look)))) return undefined
  if (!words.isSure && (isOfDesign(said) || consistsOf(words.text, fillers))) return undefined
  const added = { ...place, text: onPage(words), page: shown.page }
  // "Add cash only" has its words; of "a barbecue" nobody can tell whether it is to be read or seen.
  const isTold = askedWith(telling, told) !== undefined || tellingLast.test(asked) || title !== undefined
  if (!words.isSure && !isTold && (said.search(unprinted) >= 0 || / (?:our|unser\p{L}*) /iu.test(said)))
    return undefined
  if (!words.isSure && (!isTold || aThing.test(said))) return askWhetherOn(added)
  // Where it says "Children free", "say: Small children free" may be meant for that.
  const isSaid = /^say/i.test(asked)
  const isAlike = ({ text }: ShownRow) =>
    isSaid
      ? hasWords(wordsIn(text), added.text) || hasWords(wordsIn(added.text), text)
      : / /.test(text) && hasWords(wordsIn(text), added.text)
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

const capitals = /(?<![\p{L}\d])\p{Lu}[\p{Lu}’']{2,}(?:[ -]\p{Lu}[\p{Lu}’']+)*(?![\p{L}\d])/u
const placeLast = new RegExp(`,?(?: bitte| noch| auch| muss| soll)* (?:${places})$`, 'iu')
const besides = wherever(places, things.text, listed('line, sentence, note', 'zeile, satz, hinweis'))

const withRemark = (row: string, remark: string): string => {
  const pair = pairOf({ text: row, heading: '', page: 0 })
  return pair?.leads === 'last' ? row.replace(pair.first, `${pair.first} ${remark}`) : `${row} ${remark}`
}

const beforeColon = new RegExp(`^(?:(${joints.above})|${joints.below}) ([^:]+): (.+)$`, 'iu')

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
  // "Under the names: Just married"
  const [, above, where, told] = beforeColon.exec(asked) ?? []
  const neighbour = where && rowMeant(where, shown)
  if (told && neighbour) return { said: `“${told}”`, beside: neighbour.text, isAbove: above !== undefined }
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
const tellingLast = / (?:hinzufügen|ergänzen|dazuschreiben|draufschreiben)$/i
const aThing = /^(?:an?|the|some|eine?[nr]?|der|die|das|den) /i

/** "We’re closed on Mondays", "Kinder zahlen nichts": what people who read the design would want to know. */
export const fact: Reader = (asked, { page, rows }) => {
  // What is said of a text that is there is no news, but a wish for that text.
  const isThere = thingsNamed(asked, rows).some((word) => rows.slice(1).some(({ text }) => hasWords([word], text)))
  const isNews =
    news.test(asked) &&
    !isThere &&
    !isOrder(asked) &&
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
