import { contrast, legible, readableOn } from 'basics/colors'
import type { Rectangle } from 'configurations/placements'
import type { PageLayout, TextBlock } from '../PageLayout'
import type { DesignPlan, Letters, PlanPage, TextGroup, TypefacePair } from '../plan/DesignPlan'
import { businessCardRule, logoUse } from '../plan/format/briefRules'
import { type TextOrder, textBlock } from '../textBlock'
import type { Face } from '../typefaces'
import { roomForWords } from './roomForWords'

/** What a composition has to work with. */
export interface Page {
  readonly width: number
  readonly height: number
  /** A hundredth of the page's size, so that one composition serves every shape. */
  readonly unit: number
  /** How many times as large as usual the person wants to have the words. */
  readonly wordSize: number
  /** How many times as large small text is than usual, so that it can be read on small paper. */
  readonly fine: number
  /** Where words may stand. */
  readonly words: Rectangle
  readonly index: number
  /** The first page says what a design is about, and each format of a campaign does. */
  readonly isCover: boolean
  /** It has nothing but letters. */
  readonly isPlain: boolean
  readonly palette: DesignPlan['palette']
  readonly headline: Lead
  /** What stands above all else: the design's headline, and on further pages the first thing that these say. */
  readonly lead?: Lead
  /** What else it says, with the places of the groups in the plan. */
  readonly groups: readonly PlacedGroup[]
  /** The accent where it can be read on the page's own ground. */
  readonly emphasis: string
  /** The palette's ink where it can be read on a ground, else what reads best there. */
  readonly on: (ground: string) => string
  readonly display: Face
  readonly text: Face
  readonly strong: Face
}

type Lead = Pick<TextBlock, 'name' | 'says' | 'text'>

export interface PlacedGroup extends TextGroup {
  readonly at: number
}

export type Layout = Pick<PageLayout, 'ground' | 'backdrop' | 'blocks'>

export function pageOf(plan: DesignPlan, planned: PlanPage, index: number): Page {
  const { typefaces, texts, wordSize = 1, setup } = plan
  const { width, height, dpi } = planned
  const palette = { ...plan.palette, ink: legible(plan.palette.ink, plan.palette.ground) }
  const unit = Math.sqrt(width * height) / 100
  const isOneThing = setup === 'multi-resolution'
  const isCover = index === 0 || isOneThing || setup === 'product-mockup'
  // Those of one firm look alike.
  const isCard = setup === 'vertical-stack' && plan.jobId === businessCardRule.jobId
  // A logo beside a card is the name alone.
  const isName = isOneThing && planned.purpose === logoUse
  const groups = texts.groups.flatMap((group, at) =>
    (group.page === index || isOneThing) && !isName ? [{ ...group, at }] : [],
  )
  const headline = { name: 'Headline', says: 'headline', text: texts.headline } as const
  const { display, text } = facesOf(typefaces)
  return {
    width,
    height,
    unit,
    wordSize,
    fine: wordSize * (dpi ? Math.min(1.6, Math.max(1, (dpi * smallestPrint) / (unit * 2.35))) : 1),
    words: roomForWords(planned, unit * 6.5),
    index,
    isCover: isCover || isCard,
    isPlain: plan.isPlain === true && plan.pictures.length === 0,
    palette,
    headline,
    ...(isCover ? { lead: headline, groups } : led(groups)),
    emphasis: legible(palette.accent, palette.ground, 2),
    on: (ground) =>
      contrast(palette.ink, ground) > 4.5
        ? palette.ink
        : legible(readableOn(ground, palette.ink, palette.ground, '#ffffff'), ground),
    display,
    text,
    strong: { ...text, weight: Math.max(600, text.weight) },
  }
}

function facesOf({ display, text, displayWeight, letters, files }: TypefacePair): Pick<Page, 'display' | 'text'> {
  const face = (family: string, usual: Omit<Face, 'family'>, own: Letters | undefined): Face => {
    const { writing: _, ...set }: Partial<Letters> = own ?? {}
    return { family, files: files?.[family], ...usual, ...set }
  }
  const weight = displayWeight ?? displayWeights[display] ?? 400
  return {
    display: face(display, { weight, tracking: -0.02 }, letters?.display),
    text: face(text, { weight: 400 }, letters?.text),
  }
}

/** Inches: seven points. */
const smallestPrint = 7 / 72

const displayWeights: Readonly<Record<string, number>> = { Fraunces: 600, 'Bricolage Grotesque': 700, 'DM Sans': 700 }

/** The first heading leads; without one the first row does. */
function led(groups: readonly PlacedGroup[]): Pick<Page, 'lead' | 'groups'> {
  const [first, ...others] = groups
  const row = first?.rows.findIndex(Boolean) ?? -1
  if (first?.heading) {
    const lead = { name: `Heading ${first.at + 1}`, says: { group: first.at }, text: first.heading }
    return { lead, groups: [{ ...first, heading: undefined }, ...others] }
  }
  const text = first?.rows[row]
  if (!first || !text) return { groups }
  const lead = { name: `Text ${first.at + 1}.${row + 1}`, says: { group: first.at, row }, text }
  return { lead, groups: [{ ...first, rows: first.rows.with(row, '') }, ...others] }
}

/** A page's lead, as large as its room. */
export const setLead = (
  { lead, display, palette, unit }: Page,
  order: Omit<TextOrder, 'name' | 'text' | 'face' | 'color' | 'smallest'> & { readonly color?: string },
): TextBlock =>
  textBlock({
    name: 'Headline',
    text: '',
    ...lead,
    face: display,
    color: palette.ink,
    smallest: unit * 2.4,
    lineHeight: 1.02,
    mostLines: 5,
    ...order,
  })
