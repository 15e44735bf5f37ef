import type { Phrase } from './phrases'

/** What becomes of a phrase. There is no other way for it to end. */
export type Fate =
  /** It stands on a page, word for word. */
  | { readonly is: 'placed'; readonly as: 'headline' | 'heading' | 'row' }
  /** It tells what to make, and the plan heeds it. */
  | { readonly is: 'followed' }
  /** It asks for something that isn't done, which the agent says in the end. */
  | { readonly is: 'leftOut' }

/** Where a phrase belongs that is for the page. */
export interface Place {
  /** Counts the paragraphs, and the lists under a heading. */
  readonly section: number
  /** One of several things that may each have a page of its own. */
  readonly isItem?: boolean
  /** The side of a card or a shirt that it is for, where the person says so. */
  readonly side?: 0 | 1
  /** How long it is there in a film. */
  readonly seconds?: number
}

/** What speaks for a phrase as the headline, the strongest first: it was called so, stands in front, or is what the design is about. */
export const claims = ['title', 'name', 'front', 'quote', 'subject', 'occasion'] as const
export type Claim = (typeof claims)[number]

export interface Entry extends Phrase, Place {
  readonly fate: Fate
  readonly claim?: Claim
}

export type Ledger = readonly Entry[]

export const headline: Fate = { is: 'placed', as: 'headline' }
export const row: Fate = { is: 'placed', as: 'row' }
export const heading: Fate = { is: 'placed', as: 'heading' }
export const followed: Fate = { is: 'followed' }
export const leftOut: Fate = { is: 'leftOut' }
