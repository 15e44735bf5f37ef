/*
 * Reads a plan back out of a finished scene. The largest text on the first page becomes the
 * headline, planFromMessage turns that headline into a complete plan, and what the scene shows is
 * then laid over it. The helpers for palette and typefaces return undefined when the scene gives
 * them nothing to go by, and then the values from planFromMessage stay.
 */
import { contrast } from 'basics/colors'
import { mostFrequent } from 'basics/lists'
import { configForSetup } from 'configurations'
import type { Block } from 'platform/engine-module/scene-form'
import type { DesignDocument } from '../../store/records'
import { languageOf } from '../plan/brief/languageOf'
import type { DesignPlan, Palette } from '../plan/DesignPlan'
import { planFromMessage } from '../plan/planFromMessage'
import { colorOf, pictureOf } from './fills'
import { allContents, contentsOf, isText, type OpenScene, pagesIn } from './OpenScene'
import { broughtIn, wordsOf } from './texts'

/** What the plan would have been of a design that came from elsewhere, as far as its scene tells. */
export function planOfScene(open: OpenScene, { documentName = '', config, designType }: DesignDocument): DesignPlan {
  const pages = pagesIn(open)
  const texts = pages.map((page) => contentsOf(open, page).filter(isText))
  // The sort is stable, so of two texts of equal size the earlier one wins. Without a page or a
  // text there is no largest, and the document's name becomes the headline.
  const [largest] = texts[0]?.toSorted((a, b) => b.values['text/fontSize'] - a.values['text/fontSize']) ?? []
  // Compares blocks, not words: a second text that repeats the headline still gets its row.
  const groups = texts.map((all, page) => ({ page, rows: all.filter((text) => text !== largest).map(wordsOf) }))
  const headline = largest ? wordsOf(largest) : documentName
  const plan = planFromMessage(headline)
  // A picture shown twice is listed twice. The same list becomes ownPictures below, so all of them
  // count as the person's own.
  const pictures = allContents(open).flatMap((block) => (isLogo(block) ? [] : (pictureOf(open, block) ?? [])))
  const setup = config?.setup ?? plan.setup
  return {
    ...plan,
    setup,
    designType: designType ?? plan.designType,
    jobId: undefined,
    texts: { language: languageOf(allContents(open).map(wordsOf).join(' ')), headline, groups },
    pages:
      pages.length > 0
        ? pages.map(({ values: { name, width, height, metadata } }) => ({
            name,
            width,
            height,
            purpose: metadata['brisel.pagePurpose'] ?? 'none',
          }))
        : [{ ...configForSetup(setup).page, name: 'Page 1', purpose: 'none' }],
    palette: paletteIn(open) ?? plan.palette,
    typefaces: typefacesIn(open, largest) ?? plan.typefaces,
    pictures,
    ownPictures: pictures,
    logo: logoIn(open),
  }
}

/** That of its largest words, and the one that most others have. */
function typefacesIn(open: OpenScene, largest: Block | undefined): DesignPlan['typefaces'] | undefined {
  if (!largest) return undefined
  const display = largest.values['text/typeface']
  const families = allContents(open).flatMap((block) => (isText(block) ? block.values['text/typeface'] : []))
  // With families A, B, B, C and A as display, this gives B. If everything is set in A, nothing is
  // left to count and A serves for both.
  const text = mostFrequent(families.filter((family) => family !== display)) ?? display
  return { display, text, files: broughtIn(open) }
}

/** What was made here has its names. */
const isLogo = ({ values }: Block) => values.name === 'Logo'

function logoIn(open: OpenScene): DesignPlan['logo'] {
  const block = allContents(open).find(isLogo)
  const file = block && pictureOf(open, block)
  if (!file) return undefined
  // A logo block of 200 by 50 has a ratio of 4. The scene shows one file, so it stands for both
  // the light and the dark logo.
  const logo = { file, ratio: block.values.width / block.values.height }
  return { light: logo, dark: logo }
}

/** The colour of the page, that of its words, and those that most of the other things have. */
function paletteIn(open: OpenScene): Palette | undefined {
  const [page] = pagesIn(open)
  const ground = page && colorOf(open.blocks, page)
  if (!ground) return undefined
  const contents = contentsOf(open, page)
  const colors = (isWord: boolean) =>
    contents.flatMap((block) => (isText(block) === isWord ? (colorOf(open.blocks, block) ?? []) : []))
  // Only when no word has a colour is the ink chosen by contrast: a black ground gets white, a
  // white one '#16151a'.
  const [ink = contrast(ground, '#ffffff') > 4 ? '#ffffff' : '#16151a'] = colors(true)
  // A Set drops repeats but keeps the order in which colours were first met, and that order
  // decides the roles below.
  const others = new Set(colors(false).filter((color) => color !== ground))
  // Each missing colour takes the one before it: A and B give accent A, second B, soft B; with no
  // others, all three are the ink.
  const [accent = ink, second = accent, soft = second] = others
  return { name: 'as it came', ground, ink, accent, second, soft }
}
