import { contrast, readableOn } from 'basics/colors'
import { mostFrequent } from 'basics/lists'
import type { Block } from 'platform/engine-module/scene-form'
import { applyWriting } from 'renderer/style/document'
import { composePages } from '../composePages'
import { cutOf } from '../film/cut'
import type { DesignPlan, Letters, Palette, PlanTexts } from '../plan/DesignPlan'
import { paletteRoles } from '../plan/look/palettes'
import { rewritten, textAt } from '../plan/texts/rewritten'
import { isShipped } from '../typefaces'
import { colorOf, pictureOf } from './fills'
import { type Counterpart, counterparts, pageAt, placesInPlan } from './matchScenes'
import { contentsOf, isText, type OpenScene, pagesIn } from './OpenScene'
import { broughtIn, plain, wordsOf } from './texts'
import { layOutScene, type SceneFiles } from './writeScene'

/** Enough to lay a plan out for comparison: its files are told by their names. */
const namedFiles = ({ pictures, clips, recordings }: DesignPlan): SceneFiles => ({
  pictures,
  clips,
  recordings,
  fontOf: ({ family }) => ({ typeface: { name: family, fonts: [] }, weight: 'normal', style: 'normal', uri: '' }),
  fileOf: (name) => name,
})

/** A plan's design as it would be, for looking at it. */
export const laidOut = (plan: DesignPlan): OpenScene => layOutScene(composePages(plan), plan, namedFiles(plan))

/**
 * The plan that would make the design as it is by now: with the words, colours, typefaces, pictures and pages that the person gave
 * it by hand. Whatever the agent is asked for later begins here.
 */
export function planAsEdited(open: OpenScene, plan: DesignPlan): DesignPlan {
  const layout = laidOut(plan)
  const pages = pagesIn(open)
  const places = placesInPlan(pages, plan)
  const pairs = pages.map((page, index) => counterparts(open, page, layout, pageAt(layout, places[index])))
  const edited: DesignPlan = {
    ...plan,
    pages: pages.map(({ values: { name, width, height, metadata } }, index) => {
      const place = places[index]
      const known = place === undefined ? undefined : plan.pages[place]
      const slot = place === undefined ? plan.pages.length + index : (known?.slot ?? place)
      return {
        ...(known ?? { dpi: plan.pages[0]?.dpi, purpose: metadata['brisel.pagePurpose'] ?? 'none' }),
        name,
        width,
        height,
        ...(slot !== index && { slot }),
      }
    }),
    palette: paletteNow(open, layout, pages, places, pairs.flat(), plan.palette),
    texts: textsNow(open, pages, places, plan),
    ...picturesNow(open, layout, pairs.flat(), plan),
    ...(plan.seconds !== undefined && lengthNow(pages[0], plan)),
  }
  const families = pairs
    .flat()
    .map(({ block, made }) => [made.values['text/typeface'], block.values['text/typeface']] as const)
  const files = { ...broughtIn(open), ...plan.typefaces.files }
  const familyNow = (family: string) => {
    const now = mostFrequent(families.filter(([was]) => was === family).map(([, now]) => now))
    return now && (isShipped(now) || files[now]) ? now : family
  }
  const { display, text } = plan.typefaces
  return { ...edited, typefaces: { ...plan.typefaces, display: familyNow(display), text: familyNow(text), files } }
}

/** Whoever cuts a film by hand may make it longer or shorter. */
function lengthNow(page: Block | undefined, plan: DesignPlan): Pick<DesignPlan, 'seconds' | 'shots'> {
  const seconds = page?.values['playback/duration'] ?? 0
  const isAsMade = seconds === 0 || Math.abs(seconds - (plan.seconds ?? 0)) < 0.05
  return isAsMade ? {} : { seconds, shots: cutOf(plan, 0).length }
}

/** A colour of the palette is now what most of those things have that were made in it. */
function paletteNow(
  open: OpenScene,
  layout: OpenScene,
  pages: readonly Block[],
  places: readonly (number | undefined)[],
  pairs: readonly Counterpart[],
  palette: Palette,
): Palette {
  const all = [
    ...pairs,
    ...pages.flatMap((block, index): Counterpart[] => {
      const made = pageAt(layout, places[index])
      return made ? [{ block, made }] : []
    }),
  ].map(({ block, made }) => [colorOf(layout.blocks, made), colorOf(open.blocks, block)] as const)
  const grounds = all.slice(pairs.length)
  const seen = (color: string, among: typeof all) =>
    mostFrequent(among.flatMap(([was, is]) => (was === color && is ? [is] : [])))
  // A page says more about the design than a dot in the same colour.
  const now = (color: string) => seen(color, grounds) ?? seen(color, all) ?? color
  const roles = paletteRoles.map((role) => [role, now(palette[role])] as const)
  if (roles.every(([role, color]) => palette[role] === color)) return palette
  const edited = { name: `${palette.name}, by hand`, ...Object.fromEntries(roles) } as Palette
  // One page in other colours must not make the next one unreadable.
  const ink = readableOn(edited.ground, palette.ink, palette.ground)
  return contrast(edited.ink, edited.ground) < 3.5 ? { ...edited, ink } : edited
}

/** What a page says, by the names of its texts. A copy that the person made lies above its original and has the same name. */
const wordsOn = (open: OpenScene, page: Block): ReadonlyMap<string, string> =>
  new Map(
    contentsOf(open, page)
      .toReversed()
      .filter(isText)
      .map((text) => [text.values.name, wordsOf(text)]),
  )

/** Every text that says something else by now, or is gone. */
function textsNow(
  open: OpenScene,
  pages: readonly Block[],
  places: readonly (number | undefined)[],
  plan: DesignPlan,
): PlanTexts {
  const layouts = composePages(plan)
  let { texts } = plan
  const { writing } = plan.typefaces.letters?.display ?? {}
  for (const [index, page] of pages.entries()) {
    const words = wordsOn(open, page)
    const place = places[index]
    for (const block of (place !== undefined && layouts[place]?.blocks) || []) {
      if (block.kind !== 'text' || !block.says) continue
      const [was, now] = [plain(block.text), words.get(block.name) ?? '']
      if (was !== now) texts = rewritten(texts, block.says, exchanged(textAt(texts, block.says), was, now, writing))
    }
  }
  return texts
}

/** A row may stand on the page in two parts, its dish and its price. */
function exchanged(whole: string, was: string, now: string, writing: Letters['writing']): string {
  // The style's full stop is none of the plan's.
  if (whole !== was && plain(applyWriting(whole, writing)) === was)
    return writing?.fullStop ? now.replace(/\.$/, '') : now
  const at = whole.endsWith(was) ? whole.length - was.length : whole.indexOf(was)
  return at < 0 ? whole : `${whole.slice(0, at)}${now}${whole.slice(at + was.length)}`.trim()
}

/** Pictures that the person put in place are theirs from now on. Where one is shown more than once, its first place decides. */
function picturesNow(
  open: OpenScene,
  layout: OpenScene,
  pairs: readonly Counterpart[],
  { pictures, clips, ownPictures = [] }: DesignPlan,
): Pick<DesignPlan, 'pictures' | 'ownPictures'> {
  const now = new Map<string, string>()
  for (const { block, made } of pairs) {
    const [was, is] = [pictureOf(layout, made, clips), pictureOf(open, block, clips)]
    if (was && is && !now.has(was)) now.set(was, is)
  }
  const changed = pictures.map((file) => now.get(file) ?? file)
  const brought = changed.filter((file) => !pictures.includes(file))
  return { pictures: changed, ownPictures: brought.length > 0 ? [...ownPictures, ...brought] : ownPictures }
}
