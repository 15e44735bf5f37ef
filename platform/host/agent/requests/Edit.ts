import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import type { NewLine } from '../../design/plan/texts/arranged'
import type { ShownRow } from '../../design/plan/texts/rewritten'
import type { OpenScene } from '../../design/scene/OpenScene'
import type { SceneFiles } from '../../design/scene/writeScene'
import type { StyleLook } from '../../styles/styleLook'
import type { Order } from './Order'

/** One thing that a message asks for, as a change of the plan that the scene then follows, or of the scene itself. What came of it is told by comparing the design before and after. */
export interface Edit {
  /** What now says something else, by what it said; an empty text is gone. */
  readonly texts?: ReadonlyMap<string, string>
  readonly plan?: (plan: DesignPlan) => DesignPlan
  /** The text that the plan gets by it, if that is all. */
  readonly added?: NewLine
  readonly scene?: (open: OpenScene, plan: DesignPlan, files: SceneFiles) => void
  /** Pictures that have to be drawn anew for it. */
  readonly redraws?: (plan: DesignPlan) => readonly number[]
  /** What the person goes on speaking of. */
  readonly subject?: Subject
  /** The one picture that it is about. */
  readonly picture?: number
  /** Sizes change with much else; they are told where somebody asked for them. */
  readonly isAboutSizes?: boolean
  /** Why nothing changed, when nothing did, if that is more than that it was so already or had no room. */
  readonly failed?: Translated<string>
  /** It was read from all that is said, however surely single words of it are marked. */
  readonly isPlain?: true
  /** Only the person can tell what is meant, so nothing changes until they have answered. */
  readonly asks?: Doubt
}

/** A question to the person, and what each of its answers changes. */
export interface Doubt {
  readonly question: Translated<string>
  readonly answers: readonly (Wording & { readonly said: Translated<string> })[]
  /** More than one may be meant. */
  readonly isSeveral?: true
}

/** Other words for texts that are there, and a new text: what can wait for an answer. */
export interface Wording {
  readonly texts?: readonly (readonly [was: string, is: string])[]
  readonly added?: NewLine
}

/** "The headline", "bigger": what somebody has spoken of, in their own words, and how they wanted it to look. */
export interface Subject {
  readonly thing: string
  readonly wish: string
}

/** What can be looked up about the design that a message is about. */
export interface Shown {
  readonly plan: DesignPlan
  /** All that is to be read on it, each text under the heading of its group. */
  readonly rows: readonly ShownRow[]
  /** The look of the style that the design is to have. */
  readonly style?: StyleLook
  /** What was changed last: "a bit more" and "make it red" are said of that. */
  readonly subject?: Subject
  /** The place of the page that alone is spoken of: "on slide 3". */
  readonly page?: number
}

export const rowsWith = (rows: readonly ShownRow[], texts: Edit['texts']): readonly ShownRow[] =>
  rows.map((row) => ({ ...row, text: texts?.get(row.text) ?? row.text })).filter(({ text }) => text)

/** Explains a wish, or doesn't. */
export type Reader = (wish: Order, shown: Shown) => Edit | undefined

/** Others only say why not, or ask. */
export const isChange = ({ texts, plan, scene, redraws }: Edit): boolean => !!(texts || plan || scene || redraws)

/** What the first of these means for sure, else the first question that one of them leads to. */
export function firstSure<Way>(ways: readonly Way[], read: (way: Way) => Edit | undefined): Edit | undefined {
  let doubt: Edit | undefined
  for (const way of ways) {
    const means = read(way)
    if (means && !means.asks) return means
    doubt ??= means
  }
  return doubt
}
