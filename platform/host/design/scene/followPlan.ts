import { contrast, legible, readableOn } from 'basics/colors'
import {
  attach,
  type Block,
  type Blocks,
  type BlockValues,
  childrenOf,
  destroy,
  insertChild,
  sameValue,
} from 'platform/engine-module/scene-form'
import { composePages } from '../composePages'
import { cutOf, overlapBefore, type Stretch } from '../film/cut'
import { isClip } from '../PageLayout'
import type { DesignPlan, Sound } from '../plan/DesignPlan'
import { bleedAt } from '../plan/format/paper'
import { usualSeconds } from '../plan/format/secondsIn'
import { appendClip } from './addClips'
import { overTheEdge } from './bleed'
import { colorOf, paint, pictureOf } from './fills'
import { keepTextsInPlace } from './fitAgain'
import { changeGarments } from './garment'
import { captionIn, shownLanguage, writeCaption } from './listingTexts'
import { make } from './make'
import { counterparts, pageAt, placesInPlan } from './matchScenes'
import { contentsOf, type OpenScene, pagesIn } from './OpenScene'
import { refitFilm } from './refitFilm'
import { plain, writeText } from './texts'
import {
  addBlock,
  addSound,
  appendPages,
  layOutScene,
  makeBlock,
  notesField,
  type SceneFiles,
  soundNames,
} from './writeScene'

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
  const known = new Set<Block>()
  if (next.seconds && edited.seconds && next.seconds !== edited.seconds)
    for (const [index, page] of pages.entries())
      refitFilm(open, page, next.seconds / edited.seconds, [edited, next], {
        changeClips: (track) => changeShots(open, track, index, edited, next, files),
        times: plannedTimes(open, page, [before, pageAt(before, index)], [after, pageAt(after, index)]),
      })
  for (const [index, page] of pages.entries()) {
    const [was, wanted] = [pageAt(before, index), pageAt(after, index)]
    if (!was || !wanted) continue
    const writtenAs = pageAt(first, places[index])
    const olds: Versions = [was, ...(writtenAs ? [writtenAs] : [])]
    merge(open, page, olds, wanted, [before, first, after])
    rewriteNotes(blocks, page, olds, wanted)
    const origins = new Map(counterparts(open, page, first, writtenAs).map((pair) => [pair.block, pair.made]))
    const coming = new Map(counterparts(before, was, after, wanted).map((pair) => [pair.block, pair.made]))
    const pairs = counterparts(open, page, before, was)
    for (const { block, made: old } of pairs) {
      known.add(block)
      const origin = origins.get(block)
      const target = coming.get(old)
      if (target) {
        letMove(open, block, pictureOf(before, old), after, target, next.clips)
        merge(open, block, [old, ...(origin ? [origin] : [])], target, [before, first, after])
        if (placeFields.every((field) => isAlike(field, block.values[field], target.values[field]))) placed?.add(block)
      } else if (block.type.name !== 'text' || plain(block.values['text/text']) === plain(old.values['text/text']))
        destroy(blocks, block)
    }
    addWhatIsNew(open, page, index, edited, next, files)
    changeSounds(open, page, index, edited, next)
  }
  exchangeColors(open, known, edited, next)
  for (const { page, text, contrast } of wordsOnPages(open)) {
    const isWorse = contrast < (readable.get(text) ?? 0)
    if (isWorse && contrast < (known.has(text) ? 3 : 4.5))
      paint(blocks, text, inkOn(colorOf(blocks, page)!, next.palette))
  }
  if (next.shirt && next.shirt !== edited.shirt) changeGarments(blocks, pages, composePages(next), next.shirt, files)
  if (pages.length < next.pages.length)
    appendPages(blocks, open.scene, composePages(next), pages.length, next, { ...files, ...mediaOf(next) })
}

type LaidOut = readonly [layout: OpenScene, page: Block | undefined]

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

/** A film that is longer now has room for more pictures, and a short one for fewer. */
function changeShots(
  { blocks }: OpenScene,
  track: Block,
  page: number,
  edited: DesignPlan,
  next: DesignPlan,
  files: SceneFiles,
): void {
  const [before, shots] = [cutOf(edited, page).length, cutOf(next, page)]
  const planned = composePages(next)[page]?.blocks.filter(isClip) ?? []
  for (const [index, block] of planned.entries())
    if (block.time && index >= before) {
      const clip = makeBlock(blocks, block, { ...files, ...mediaOf(next) })
      appendClip(blocks, track, clip, block.time, overlapBefore(shots, index))
    }
  const ours = childrenOf(blocks, track).filter(({ values }) => values.name === planned[0]?.name)
  for (const clip of ours.slice(ours.length - Math.max(0, before - shots.length))) destroy(blocks, clip)
}

/** Where a text stands, and how it is set. */
const placeFields = [
  'x',
  'y',
  'width',
  'text/text',
  'text/fontSize',
  'text/typeface',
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
  destroy(open.blocks, open.blocks.get(block.values.fill)!)
  attach(open.blocks, block, 'fill', make(open.blocks, 'fill/video', { 'fill/video/fileURI': address, muted }))
}

/** What links blocks to each other, or tells one from another, is no matter of the plan. */
const ownFields: ReadonlySet<string> = new Set([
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

type Field = keyof BlockValues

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
  for (const field of Object.keys(wanted.values) as Field[]) {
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

/** What the person wrote for the speaker stays. */
function rewriteNotes(blocks: Blocks, page: Block, olds: readonly Block[], wanted: Block): void {
  const notesOf = ({ values }: Block) => values.metadata[notesField] ?? ''
  const [next, before] = [notesOf(wanted), olds.map(notesOf)]
  if (next === before[0] || !before.includes(notesOf(page))) return
  const { [notesField]: _, ...others } = page.values.metadata
  blocks.write(page, 'metadata', next ? { ...others, [notesField]: next } : others)
}

/** Lengths and colours lose a little with each save, and breaks in a text are only where it had no more room. */
function isAlike(field: Field, a: unknown, b: unknown): boolean {
  if (sameValue(a, b)) return true
  if (typeof a === 'number' && typeof b === 'number') return Math.abs(a - b) <= Math.max(0.02, Math.abs(b) * 1e-4)
  if (field === 'text/text') return plain(String(a)) === plain(String(b))
  // Older designs name one file of the family that they are set in.
  if (field === 'textFont') return a === null
  const [first, second] = [componentsOf(a), componentsOf(b)]
  return !!first && !!second && first.every((share, index) => Math.abs(share - second[index]!) < 0.003)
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

function addWhatIsNew(
  { blocks }: OpenScene,
  page: Block,
  index: number,
  edited: DesignPlan,
  next: DesignPlan,
  files: SceneFiles,
): void {
  const [was, wanted] = [edited, next].map((plan) => composePages(plan)[index])
  if (!was || !wanted) return
  const { dpi, bleed = dpi && bleedAt(dpi) } = next.pages[index]!
  const seconds = next.seconds === undefined ? 0 : (next.seconds ?? usualSeconds)
  for (const block of wanted.blocks) {
    const isNew = !was.blocks.some(({ kind, name }) => kind === block.kind && name === block.name)
    if (!isNew) continue
    const layout = bleed ? overTheEdge(block, wanted, bleed) : block
    const added = addBlock(blocks, page, layout, seconds, { ...files, ...mediaOf(next) })
    // Under what lies over it in the layout.
    const above = wanted.blocks.slice(wanted.blocks.indexOf(block) + 1).map(({ name }) => name)
    const place = childrenOf(blocks, page).findIndex((each) => each !== added && above.includes(each.values.name))
    if (place >= 0) insertChild(blocks, page, added, place)
  }
}

function changeSounds(
  { blocks }: OpenScene,
  page: Block,
  index: number,
  { sounds: before = [] }: DesignPlan,
  next: DesignPlan,
): void {
  const { sounds = [] } = next
  const heard = (sound: Sound) => childrenOf(blocks, page).filter(({ values }) => values.name === soundNames[sound])
  for (const sound of before) if (!sounds.includes(sound)) for (const block of heard(sound)) destroy(blocks, block)
  for (const sound of sounds)
    if (!before.includes(sound) && heard(sound).length === 0)
      addSound(blocks, page, sound, page.values['playback/duration'], next.recordings, index)
}

/** What the person added in the design's own colours, or painted in them, goes along. */
function exchangeColors(open: OpenScene, known: ReadonlySet<Block>, edited: DesignPlan, next: DesignPlan): void {
  const roles = ['ground', 'ink', 'accent', 'second', 'soft'] as const
  const pairs = new Map(roles.map((role) => [edited.palette[role], next.palette[role]]))
  if (roles.every((role) => edited.palette[role] === next.palette[role])) return
  const { blocks } = open
  for (const block of pagesIn(open).flatMap((page) => contentsOf(open, page))) {
    const color = colorOf(blocks, block)
    const wanted = !known.has(block) && color && pairs.get(color)
    if (wanted) paint(blocks, block, wanted)
  }
}

const inkOn = (ground: string, { ink, ground: paper }: DesignPlan['palette']) =>
  legible(readableOn(ground, ink, paper), ground)

/** The texts that stand on a page itself, and how well they can be told from it. */
const wordsOnPages = (open: OpenScene) =>
  pagesIn(open).flatMap((page) => {
    const ground = colorOf(open.blocks, page)
    return contentsOf(open, page).flatMap((text) => {
      const ink = text.type.name === 'text' && colorOf(open.blocks, text)
      return ink && ground && isOnPage(open, page, text) ? [{ page, text, contrast: contrast(ink, ground) }] : []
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
