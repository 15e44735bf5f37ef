import { contrast } from 'basics/colors'
import { configForSetup } from 'configurations'
import type { DesignDocument } from '../../store/records'
import { languageOf } from '../plan/brief/languageOf'
import type { DesignPlan, Palette } from '../plan/DesignPlan'
import { planFromMessage } from '../plan/planFromMessage'
import { colorOf, pictureOf } from './fills'
import { contentsOf, type OpenScene, pagesIn } from './OpenScene'
import { plain } from './texts'

/** What the plan would have been of a design that came from elsewhere, as far as its scene tells. */
export function planOfScene(open: OpenScene, { documentName = '', config, designType }: DesignDocument): DesignPlan {
  const pages = pagesIn(open)
  const texts = pages.flatMap((page, index) =>
    contentsOf(open, page).flatMap((block) => (block.type.name === 'text' ? [{ ...block, page: index }] : [])),
  )
  const largest = texts
    .filter(({ page }) => page === 0)
    .toSorted((a, b) => b.values['text/fontSize'] - a.values['text/fontSize'])[0]
  const groups = pages.map((_, page) => ({
    page,
    rows: texts.flatMap((text) => (text.page === page && text !== largest ? [plain(text.values['text/text'])] : [])),
  }))
  const headline = largest ? plain(largest.values['text/text']) : documentName
  const plan = planFromMessage(headline)
  const pictures = pages.flatMap((page) => contentsOf(open, page).flatMap((block) => pictureOf(open, block) ?? []))
  const setup = config?.setup ?? plan.setup
  return {
    ...plan,
    setup,
    designType: designType ?? plan.designType,
    jobId: undefined,
    texts: { language: languageOf(texts.map(({ values }) => values['text/text']).join(' ')), headline, groups },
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
    pictures,
    ownPictures: pictures,
  }
}

/** The colour of the page, that of its words, and those that most of the other things have. */
function paletteIn(open: OpenScene): Palette | undefined {
  const [page] = pagesIn(open)
  const ground = page && colorOf(open.blocks, page)
  if (!ground) return undefined
  const contents = contentsOf(open, page)
  const colors = (isText: boolean) =>
    contents.flatMap((block) => ((block.type.name === 'text') === isText ? (colorOf(open.blocks, block) ?? []) : []))
  const [ink = contrast(ground, '#ffffff') > 4 ? '#ffffff' : '#16151a'] = colors(true)
  const [accent = ink, second = accent, soft = second] = [...new Set(colors(false))]
  return { name: 'as it came', ground, ink, accent, second, soft }
}
