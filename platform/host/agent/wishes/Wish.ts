import { anyOf } from '../../design/plan/brief/briefText'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import type { OpenScene } from '../../design/scene/OpenScene'
import type { SceneFiles } from '../../design/scene/writeScene'
import type { StyleLook } from '../../styles/styleLook'

/** One thing that a message asks for, as a change of the plan that the scene then follows, or of the scene itself. */
export interface Wish {
  /** The words that ask for it. */
  readonly from: number
  readonly to: number
  readonly plan?: (plan: DesignPlan) => DesignPlan
  /** The one picture that it is about. */
  readonly picture?: number
  /** Pictures that have to be drawn anew for it. */
  readonly redraws?: (plan: DesignPlan) => readonly number[]
  /** Says whether there was anything to change, or tells in words of its own what it came to. */
  readonly edit?: (open: OpenScene, plan: DesignPlan, files: SceneFiles) => boolean | Translated<string>
  /** An edit for designs in which the change of the plan has moved nothing. */
  readonly otherwise?: Wish['edit']
  readonly done: Translated<string>
  /** Why nothing changed, when nothing did. */
  readonly failed: Translated<string>
}

/** Whether anything is to be changed for it: to others there is only an answer. */
export const changesDesign = ({ plan, edit }: Wish): boolean => !!plan || !!edit

/** What the person wrote, and the design that it is about. */
export interface Request {
  /** With single blanks. */
  readonly text: string
  /** The same, of the same length, with nothing to be read in its quotation marks. */
  readonly asked: string
  readonly plan: DesignPlan
  /** The look of the style that the design is to have. */
  readonly style?: StyleLook
}

/** Finds the wishes of one kind. */
export type Reader = (request: Request) => readonly Wish[]

export const alike = (text: string): Translated<string> => ({ en: text, de: text })

/** What nobody reads any further. */
export const closed = '█'

export function requestOf(text: string, plan: DesignPlan, style?: StyleLook): Request {
  const asked = text.replace(/[“"„«][^”"“»]{0,300}[”"“»]/g, (said) => closed.repeat(said.length))
  return { text, asked, plan, style }
}

/** The part of a sentence in which something stands, and where it begins. */
export function clauseAround(asked: string, at: number): { readonly from: number; readonly text: string } {
  const clause = clausesOf(asked).find(({ from, text }) => from <= at && at < from + text.length)
  return clause ?? { from: 0, text: asked }
}

const joints =
  /(?<![.!?;\n])[.!?;\n]+(?= |\n|$)|, (?:and |but |then |also |und |aber |dann )?| (?:and|but|then|und|aber|dann|sowie|plus) (?!white|wei[ßs])/gi

/** A message in the parts that may each be a wish. */
export function clausesOf(asked: string): readonly { readonly from: number; readonly text: string }[] {
  const clauses: { from: number; text: string }[] = []
  let from = 0
  for (const { index, 0: joint } of asked.matchAll(joints)) {
    clauses.push({ from, text: asked.slice(from, index) })
    from = index + joint.length
  }
  const all = [...clauses, { from, text: asked.slice(from) }].filter(({ text }) => text.trim())
  return all.reduceRight<typeof all>(
    ([next, ...later], clause) =>
      next && nothingYet.test(clause.text)
        ? [{ from: clause.from, text: asked.slice(clause.from, next.from + next.text.length) }, ...later]
        : [clause, ...(next ? [next, ...later] : [])],
    [],
  )
}

/** "Make the headline and the date bigger": what the first of them is to be comes with the second. */
const nothingYet =
  /^(?:(?:please|bitte|can you|could you|kannst du) )?(?:make|turn|colou?r|set|mach\p{L}*|färb\p{L}*) (?:(?:the|my|our|die|das|den|unsere?n?) )?[\p{L}-]+ ?$/iu

export const pageWords = '(?:pages?|slides?|cards?|screens?|screenshots?|scenes?|seiten?|folien?|karten?)'
const ordinals: readonly (readonly [string, number])[] = [
  ['first|1st|erste[nrs]?', 0],
  ['second|2nd|zweite[nrs]?', 1],
  ['third|3rd|dritte[nrs]?', 2],
  ['fourth|4th|vierte[nrs]?', 3],
  ['fifth|5th|fünfte[nrs]?', 4],
  ['sixth|6th|sechste[nrs]?', 5],
  ['last|letzte[nrs]?', -1],
]

export const ordinalWords = `(?:${ordinals.map(([words]) => words).join('|')})`

/** The place that a clause names with an ordinal: "the second picture". -1 is the last. */
export function placeNamed(clause: string, things = pageWords): number | undefined {
  const named = ordinals.find(([words]) => new RegExp(`(?<!\\p{L})(?:${words}) ${things}(?!\\p{L})`, 'iu').test(clause))
  if (named) return named[1]
  const [, digits] = new RegExp(`(?<!\\p{L})${things} (?:no\\.? |nr\\.? )?(\\d{1,2})(?!\\d)`, 'iu').exec(clause) ?? []
  if (digits) return Number(digits) - 1
  if (things === pageWords && /(?<!\p{L})(?:the (?:back|reverse)|back side|rückseite|hinten)(?!\p{L})/iu.test(clause))
    return 1
  return things === pageWords && /(?<!\p{L})(?:cover|front|titelseite|vorderseite)(?!\p{L})/iu.test(clause)
    ? 0
    : undefined
}

/** The same where it goes without saying what is counted: "the third is ugly". */
export const ordinalIn = (clause: string): number | undefined =>
  ordinals.find(([words]) => anyOf(words).test(clause))?.[1]

/** "On the other slides" */
const allOthers = anyOf('(?:the )?(?:others|rest)|other pages|other slides|other cards|anderen|übrigen')

/** The pages that a wish is about: all of them unless it names one. */
export function isMeant(clause: string, index: number, count: number): boolean {
  if (allOthers.test(clause)) return index > 0
  const place = placeNamed(clause)
  return place === undefined || (place < 0 ? count + place : place) === index
}
