import { contrast, legible, readableOn } from 'basics/colors'
import {
  appendChild,
  attach,
  type Block,
  type BlockValues,
  blocksToText,
  childrenOf,
  destroy,
  insertChild,
  isTrack,
  makeCopies,
  parentOf,
  readText,
  sameValue,
} from 'platform/engine-module/scene-form'
import { composePages } from '../composePages'
import type { Stretch } from '../film/cut'
import type { DesignPlan } from '../plan/DesignPlan'
import { colorOf, paint, pictureOf } from './fills'
import { keepTextsInPlace, setNow } from './fitAgain'
import { changeGarments } from './garment'
import { exchangeColors, exchangeTypefaces, lettersIn, type Model, modelOf } from './goAlong'
import { captionIn, shownLanguage, writeCaption } from './listingTexts'
import { make } from './make'
import { isCrowded, roomFor } from './makeRoom'
import { counterparts, pageAt, placesInPlan, sizeFields } from './matchScenes'
import { measured } from './measured'
import { contentsOf, isText, type OpenScene, pagesIn } from './OpenScene'
import { refitFilm } from './refitFilm'
import { suitLogo } from './suitLogo'
import { plain, wordsOf, writeText } from './texts'
import { appendPages, layOutScene, type SceneFiles } from './writeScene'

export interface PlanChange {
  /** As the agent last laid the design out. */
  readonly made: DesignPlan
  /** With what the person has changed since. */
  readonly edited: DesignPlan
  readonly next: DesignPlan
}

/**
 * Brings a change of the plan into the scene as the person left it: what differs between the two plans is written where the scene
 * still has what the agent once wrote there. Everything that was edited by hand stays.
 */
export function followPlan(open: OpenScene, change: PlanChange, files: SceneFiles): void {
  keepTextsInPlace(open, (placed) => follow(open, change, files, placed))
}

/** The same without a look at whether the texts still have their room. Those that stand as the plan has them are added to `placed`. */
export function follow(
  open: OpenScene,
  { made, edited, next }: PlanChange,
  files: SceneFiles,
  placed?: Set<Block>,
): void {
  const layOut = (plan: DesignPlan) => layOutScene(composePages(plan), plan, { ...files, ...mediaOf(plan) })
  const [first, before, after] = [layOut(made), layOut(edited), layOut(next)]
  const readable = new Map(wordsOnPages(open).map(({ text, contrast }) => [text, contrast]))
  const { blocks } = open
  const pages = pagesIn(open)
  const places = placesInPlan(pages, made)
  /** Whose colours the layout decides. */
  const known = new Set<Block>()
  const letters = lettersIn(open)
  const models: Model[] = []
  for (const [index, page] of pages.entries()) {
    const [was, wanted] = [pageAt(before, index), pageAt(after, index)]
    const wasClear = isSetAnew([before, was], [after, wanted]) && !isCrowded(open, page)
    const exchange = () => {
      for (const block of exchangeBlocks(open, page, [before, was], [after, wanted])) known.add(block)
    }
    if (next.seconds && edited.seconds && next.seconds !== edited.seconds)
      refitFilm(open, page, next.seconds / edited.seconds, [edited, next], {
        exchange,
        times: plannedTimes(open, page, [before, was], [after, wanted]),
      })
    else exchange()
    if (!was || !wanted) continue
    const writtenAs = pageAt(first, places[index])
    const olds: Versions = [was, ...(writtenAs ? [writtenAs] : [])]
    const isAsMade = (block: Block, [latest, ...earlier]: Versions) =>
      [colorOf(before.blocks, latest), ...earlier.map((each) => colorOf(first.blocks, each))].includes(
        colorOf(blocks, block),
      )
    if (isAsMade(page, olds)) known.add(page)
    merge(open, page, olds, wanted, [before, first, after])
    const origins = new Map(counterparts(open, page, first, writtenAs).map((pair) => [pair.block, pair.made]))
    const coming = new Map(counterparts(before, was, after, wanted).map((pair) => [pair.block, pair.made]))
    const pairs = counterparts(open, page, before, was)
    for (const { block, made: old } of pairs) {
      const origin = origins.get(block)
      const versions: Versions = [old, ...(origin ? [origin] : [])]
      if (isAsMade(block, versions)) known.add(block)
      const target = coming.get(old)
      if (!target) continue
      models.push(modelOf(block, old, target))
      letMove(open, block, pictureOf(before, old), after, target, next.clips)
      merge(open, block, versions, target, [before, first, after])
      if (placeFields.every((field) => isAlike(field, block.values[field], target.values[field]))) placed?.add(block)
    }
    for (const text of bringTexts(open, page, [before, was], [after, wanted])) known.add(text)
    // What was made larger before may leave too little room: then everything is set as small as the layout has it.
    if (wasClear && isCrowded(open, page))
      for (const pair of counterparts(open, page, after, wanted)) standAs(open, pair.block, after, pair.made)
  }
  // Nothing in a design from elsewhere may have the names that it would have here.
  const laidOut = pagesIn(before).flatMap((page, index) => counterparts(before, page, after, pageAt(after, index)))
  exchangeTypefaces(open, letters, [models, laidOut.map(({ block, made }) => modelOf(block, block, made))])
  exchangeColors(open, known, edited, next)
  for (const page of pages) suitLogo(open, page, next.logo, edited.logo)
  for (const { ground, text, contrast } of wordsOnPages(open)) {
    const isWorse = contrast < (readable.get(text) ?? 0)
    if (isWorse && contrast < (known.has(text) ? 3 : 4.5)) paint(blocks, text, inkOn(ground, next.palette))
  }
  if (next.shirt && next.shirt !== edited.shirt) changeGarments(blocks, pages, composePages(next), next.shirt, files)
  if (pages.length < next.pages.length)
    appendPages(blocks, open.scene, composePages(next), pages.length, next, { ...files, ...mediaOf(next) })
}

type LaidOut = readonly [layout: OpenScene, page: Block | undefined]

/** Takes away what a page has no more in its new layout, and brings what it didn't have in the former one, but for its texts. */
function exchangeBlocks(
  open: OpenScene,
  page: Block,
  [before, was]: LaidOut,
  [after, wanted]: LaidOut,
): readonly Block[] {
  if (!was || !wanted) return []
  const staying = new Set(counterparts(before, was, after, wanted).map(({ block }) => block))
  for (const { block, made } of counterparts(open, page, before, was)) {
    const isOurs = !isText(block) || wordsOf(block) === wordsOf(made)
    if (!staying.has(made) && isOurs) destroy(open.blocks, block)
  }
  return comingTo([before, was], [after, wanted]).flatMap((made) =>
    isText(made) ? [] : (bringIn(open, page, after, made) ?? []),
  )
}

/** What only the new one of two layouts has. */
function comingTo([before, was]: LaidOut, [after, wanted]: LaidOut): readonly Block[] {
  const staying = new Set(counterparts(before, was, after, wanted).map(({ made }) => made))
  return wanted ? contentsOf(after, wanted).filter((made) => !staying.has(made)) : []
}

/** Whether a layout has more texts than the former one, or other columns. */
const isSetAnew = (before: LaidOut, after: LaidOut): boolean =>
  comingTo(before, after).some(isText) ||
  counterparts(...before, ...after).some(
    ({ block, made }) => isText(block) && !isAlike('x', block.values.x, made.values.x),
  )

/** Brings the texts that only the new layout has. */
function bringTexts(open: OpenScene, page: Block, before: LaidOut, after: LaidOut): readonly Block[] {
  const rows = new Map<number, number>()
  return comingTo(before, after)
    .filter(isText)
    .flatMap((made) => {
      const text = bringText(open, page, after, made)
      if (!text) return []
      // A price stands in line with what it is for.
      const row = Math.round(made.values.y)
      open.blocks.write(text, 'y', rows.get(row) ?? text.values.y)
      rows.set(row, text.values.y)
      return text
    })
}

/** Brings a text of a new layout to a page that follows it in all else by now. */
function bringText(open: OpenScene, page: Block, [after, wanted]: LaidOut, made: Block): Block | undefined {
  const pairs = counterparts(open, page, after, wanted)
  const above = textAbove(pairs, made)
  // Where nothing has moved or grown since, the layout has the place.
  if (!above || isAlike('height', endOf(open, above.block), endOf(after, above.made)))
    return bringIn(open, page, after, made)
  const gap = made.values.y - endOf(after, above.made)
  const height = gap + measured(after).size(made).height
  const room = roomFor(open, page, above.block, setNow(open, above.block))
  if (room.most < height) return bringIn(open, page, after, made)
  room.give(height)
  const copy = bringIn(open, page, after, made)
  if (copy) open.blocks.write(copy, 'y', endOf(open, above.block) + gap)
  return copy
}

/** Gives a block the place and size of its counterpart, and a text its breaks. */
export function standAs(open: OpenScene, block: Block, after: OpenScene, made: Block): void {
  for (const field of sizeFields) open.blocks.write(block, field, made.values[field] as never)
  if (isAlike('text/text', block.values['text/text'], made.values['text/text'])) rewrite(open, block, made, after)
}

const endOf = (open: OpenScene, text: Block): number => text.values.y + measured(open).size(text).height

/** The text under which a new one is laid out. */
const textAbove = (pairs: ReturnType<typeof counterparts>, { values: { x, y } }: Block) =>
  pairs
    .filter(({ made }) => isText(made) && Math.abs(made.values.x - x) < 1 && made.values.y < y)
    .sort((a, b) => b.made.values.y - a.made.values.y)[0]

/** Copies a block from a layout, under what lies over it there, or behind the last clip of its track. */
function bringIn({ blocks }: OpenScene, page: Block, layout: OpenScene, made: Block): Block | undefined {
  const holder = parentOf(layout.blocks, made)
  const track =
    holder && isTrack(holder) && childrenOf(blocks, page).find(({ values }) => values.name === holder.values.name)
  const [copy] = makeCopies(blocks, readText(blocksToText(layout.blocks, [made])))
  if (!copy || !holder) return undefined
  const siblings = childrenOf(layout.blocks, holder)
  const place = siblings.indexOf(made)
  if (track) {
    const [last, planned] = [childrenOf(blocks, track).at(-1), siblings[place - 1]]
    const transition = planned && layout.blocks.get(planned.values.transition)
    if (last && transition)
      attach(
        blocks,
        last,
        'transition',
        make(blocks, transition.type.name, { 'playback/duration': transition.values['playback/duration'] }),
      )
    appendChild(blocks, track, copy.block)
    return copy.block
  }
  const above = siblings.slice(place + 1).map(({ values }) => values.name)
  const at = childrenOf(blocks, page).findIndex(({ values }) => above.includes(values.name))
  if (at < 0) appendChild(blocks, page, copy.block)
  else insertChild(blocks, page, copy.block, at)
  return copy.block
}

/** When each text of a film is there by its new layout, if it still is there as in the former one. */
function plannedTimes(open: OpenScene, page: Block, before: LaidOut, after: LaidOut): ReadonlyMap<Block, Stretch> {
  const times = ['timeOffset', 'playback/duration'] as const
  const wanted = new Map(counterparts(open, page, ...after).map(({ block, made }) => [block, made.values]))
  return new Map(
    counterparts(open, page, ...before).flatMap(({ block, made }) => {
      const next = wanted.get(block)
      const isAsMade = times.every((field) => isAlike(field, block.values[field], made.values[field]))
      return next && isAsMade ? [[block, { from: next.timeOffset, seconds: next['playback/duration'] }]] : []
    }),
  )
}

/** Where a text stands, and how it is set. */
const placeFields = [
  'x',
  'y',
  'width',
  'text/text',
  'text/fontSize',
  'text/typeface',
  'text/case',
] as const satisfies readonly Field[]

export const mediaOf = ({ pictures, clips, recordings }: DesignPlan) => ({ pictures, clips, recordings })

/** A still picture of a film that gives way to another one does so to its clip. */
function letMove(
  open: OpenScene,
  block: Block,
  was: string | undefined,
  after: OpenScene,
  wanted: Block,
  clips: DesignPlan['clips'],
): void {
  const clip = after.blocks.get(wanted.values.fill)
  if (clip?.type.name !== 'fill/video' || !was || pictureOf(open, block) !== was) return
  if (pictureOf(after, wanted, clips) === was) return
  const { 'fill/video/fileURI': address, muted } = clip.values
  const still = open.blocks.get(block.values.fill)
  if (still) destroy(open.blocks, still)
  attach(open.blocks, block, 'fill', make(open.blocks, 'fill/video', { 'fill/video/fileURI': address, muted }))
}

/** What links blocks to each other, or tells one from another, is no matter of the plan. */
export const ownFields: ReadonlySet<string> = new Set([
  'name',
  'metadata',
  'scopes',
  'parent',
  'children',
  'host',
  'fill',
  'shape',
  'inAnimation',
  'outAnimation',
  'transition',
  'durationSource',
  'textRuns',
  'textParagraphs',
])

export type Field = keyof BlockValues

/** A block as it was laid out for the latest plan, and perhaps for earlier ones. */
type Versions = readonly [latest: Block, ...earlier: Block[]]

/** Writes what differs between the old and the wanted block wherever the scene's own still is as some agent's version was. */
function merge(
  open: OpenScene,
  block: Block,
  olds: Versions,
  wanted: Block,
  [before, first, after]: readonly [before: OpenScene, first: OpenScene, after: OpenScene],
): void {
  const [old] = olds
  // What is as usual stands in neither of them.
  const fields = new Set([...Object.keys(old.values), ...Object.keys(wanted.values)] as Field[])
  for (const field of fields) {
    if (ownFields.has(field) || sameValue(old.values[field], wanted.values[field])) continue
    if (!olds.some((each) => isAlike(field, block.values[field], each.values[field]))) continue
    if (field === 'text/text') rewrite(open, block, wanted, after)
    else open.blocks.write(block, field, wanted.values[field] as never)
  }
  for (const slot of ['fill', 'shape'] as const) {
    const part = open.blocks.get(block.values[slot])
    const target = after.blocks.get(wanted.values[slot])
    const parts = olds.flatMap((each, index) => (index === 0 ? before : first).blocks.get(each.values[slot]) ?? [])
    const [latest, ...earlier] = parts.filter(({ type }) => type === part?.type)
    if (part && target && part.type === target.type && latest)
      merge(open, part, [latest, ...earlier], target, [before, first, after])
  }
}

/** Lengths and colours lose a little with each save, and breaks in a text are only where it had no more room. */
export function isAlike(field: Field, a: unknown, b: unknown): boolean {
  if (sameValue(a, b)) return true
  if (typeof a === 'number' && typeof b === 'number') return Math.abs(a - b) <= Math.max(0.02, Math.abs(b) * 1e-4)
  if (field === 'text/text') return plain(String(a)) === plain(String(b))
  // Older designs name one file of the family that they are set in.
  if (field === 'textFont') return a === null
  const [first, second] = [componentsOf(a), componentsOf(b)]
  return !!first && !!second && first.every((share, index) => Math.abs(share - (second[index] ?? Number.NaN)) < 0.003)
}

function componentsOf(value: unknown): readonly number[] | undefined {
  const components = (value as { readonly components?: Readonly<Record<string, number>> } | null)?.components
  return components && Object.values(components)
}

/** A listing's captions say something in each language: what is not seen is as true as before. */
function rewrite(open: OpenScene, block: Block, wanted: Block, after: OpenScene): void {
  const { blocks, scene } = open
  const language = shownLanguage(scene, 'en')
  const caption = captionIn(after.scene, wanted, language)
  const text = caption ?? wanted.values['text/text']
  writeText(blocks, block, text)
  if (caption !== undefined) writeCaption(blocks, scene, block, { [language]: caption }, language)
}

const inkOn = (ground: string, { ink, ground: paper }: DesignPlan['palette']) =>
  legible(readableOn(ground, ink, paper), ground)

/** The texts that stand on a page itself, and how well they can be told from it. */
const wordsOnPages = (open: OpenScene) =>
  pagesIn(open).flatMap((page) => {
    const ground = colorOf(open.blocks, page)
    return contentsOf(open, page).flatMap((text) => {
      const ink = isText(text) && colorOf(open.blocks, text)
      return ink && ground && isOnPage(open, page, text) ? [{ ground, text, contrast: contrast(ink, ground) }] : []
    })
  })

/** Nothing but the page lies behind the block, as far as upright frames tell. */
export function isOnPage(open: OpenScene, page: Block, block: Block): boolean {
  const contents = contentsOf(open, page)
  const { x, y } = block.values
  return !contents
    .slice(0, contents.indexOf(block))
    .some(
      ({ type, values }) =>
        type.name === 'graphic' &&
        values.x <= x &&
        values.y <= y &&
        values.x + values.width > x &&
        values.y + values.height > y,
    )
}
