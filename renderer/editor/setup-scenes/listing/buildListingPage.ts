/*
 * Lays out one screenshot of the listing on a page. Parts are given as fractions, scaled to the
 * page and added one after the other as rectangles or texts, so that later ones lie on top. Texts
 * in both languages become captions with a key, and their translations gather in `texts`, which is
 * stored on the scene once, at the end.
 */
import { inTurn } from 'basics/lists'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { addRectangle, addText, ink } from '../newBlocks'
import { type ListingTexts, listingLocales, markCaption, saveListingLocales } from './captions'
import { activeDeviceVariant, setDeviceVariant, usualDevice } from './deviceVariants'
import { applyPhoneMockup } from './phoneMockup'
import { type Bilingual, type ScreenshotTexts, screenshotTexts } from './sampleTexts'

/** Places and sizes are parts of the page's width and height. */
interface Place {
  /**
   * Becomes the block's name, by which the phone's frame and camera are found later, and the last
   * part of a caption's key.
   */
  readonly name: string
  readonly x: number
  readonly y: number
}

interface Text extends Place {
  readonly width?: number
  /** On a page that is 1080 wide. */
  readonly size: number
  /** In both languages when it is a caption of the listing. */
  readonly text: string | Bilingual
}

interface Rectangle extends Place {
  readonly width: number
  readonly height: number
  readonly fill: string
  readonly radius?: number
}

const left = 0.085
/**
 * 0.085 + 0.83 leaves another 0.085 on the right, so the column is centred. Texts without a width
 * of their own take this one.
 */
const inner = 0.83
const screen = { x: 0.16, width: 0.68 }
/**
 * Lies 0.03 further in than the screen's contents on both sides: 0.19 to 0.81 within 0.16 to 0.84.
 */
const card = { x: 0.19, width: 0.62 }

/** A picture of a phone is laid over what has this name. */
const phone: readonly Rectangle[] = [
  { name: 'Phone frame', x: left, y: 0.32, width: inner, height: 0.73, fill: ink },
  { name: 'Screen', x: 0.105, y: 0.335, width: 0.79, height: 0.7, fill: '#fafbf6' },
  { name: 'Camera', x: 0.38, y: 0.346, width: 0.24, height: 0.013, fill: ink },
]

/** Any other device is wider, and has its screen in a frame of its own. */
const tablet: readonly Rectangle[] = [
  { name: 'Tablet frame', x: 0.1, y: 0.32, width: 0.8, height: 0.8, fill: ink, radius: 0.04 },
  { name: 'Screen', x: 0.122, y: 0.3365, width: 0.756, height: 0.8, fill: '#fafbf6', radius: 0.03 },
]

/** From the lowest to the topmost. */
const partsOf = (
  texts: ScreenshotTexts,
  picture: string,
  device: readonly Rectangle[],
): readonly (Text | Rectangle)[] => [
  { name: 'headline', x: left, y: 0.08, size: 88, text: texts.headline },
  { name: 'subtitle', x: left, y: 0.23, size: 32, text: texts.subtitle },
  { name: 'App name', x: left, y: 0.035, size: 26, text: 'RIRUZ' },
  ...device,
  { name: 'Screen greeting', ...screen, y: 0.39, size: 39, text: texts.greeting },
  { name: 'Screen subheading', ...screen, y: 0.428, size: 23, text: texts.subheading },
  { name: 'image:App screenshot illustration', ...screen, y: 0.47, height: 0.22, fill: picture },
  { name: 'Screen card title', ...screen, y: 0.715, size: 31, text: texts.cardTitle },
  { name: 'Progress card', ...screen, y: 0.76, height: 0.08, fill: '#e5eddc' },
  { name: 'Screen card detail', ...card, y: 0.783, size: 26, text: texts.cardDetail },
  { name: 'Bottom card', ...screen, y: 0.86, height: 0.08, fill: '#eeeadd' },
  { name: 'Screen footer', ...card, y: 0.887, size: 25, text: 'A greener day starts here.' },
]

/** Makes a new page one more screenshot of the listing, for the device that is being worked on. */
export function buildListingPage(engine: TrelvoEngine, page: BlockId, slot: number): void {
  const { block } = engine
  const [pageWidth, pageHeight] = [block.getWidth(page), block.getHeight(page)]
  // Shared by the captions of this page, and keeps its 'headline' apart from that of another page.
  // It must hold no underscore: a copied caption gets a new key by replacing what stands between
  // 'listing_' and the next underscore.
  const id = crypto.randomUUID().replaceAll('-', '')
  let texts = listingLocales(engine)
  const variant = activeDeviceVariant(engine)
  // A page without a variant counts as one for phones, and would be missing among the pages of any
  // other active device.
  setDeviceVariant(engine, page, variant)
  block.setClipped(page, true)
  block.setName(page, `Screenshot ${slot + 1}`)

  const picture = slot % 2 === 0 ? 'sample-leaf.svg' : 'sample-leaf-2.svg'
  for (const part of partsOf(inTurn(screenshotTexts, slot), picture, variant === usualDevice ? phone : tablet)) {
    const { name } = part
    // On a page of 1080 by 1920 the headline lands at 91.8 and 153.6, and is 896.4 wide.
    const place = { name, x: part.x * pageWidth, y: part.y * pageHeight, width: (part.width ?? inner) * pageWidth }
    if ('fill' in part) {
      const { fill, height, radius = 0 } = part
      addRectangle(block, page, { ...place, height: height * pageHeight, fill, radius: radius * pageWidth })
      continue
    }
    const { text } = part
    const shown = typeof text === 'string' ? text : text[texts.locale]
    // A size of 88 stays 88 on a page 1080 wide, and becomes about 168 on one 2064 wide.
    const added = addText(block, page, { ...place, text: shown, fontSize: (part.size * pageWidth) / 1080 })
    // Plain texts get no key, so switching the language leaves them as they are.
    if (typeof text === 'string') continue
    const key = `listing_${id}_${name}`
    markCaption(engine, added, key, shown)
    texts = withCaption(texts, key, text)
  }
  for (const child of block.getChildren(page)) block.setScopeEnabled(child, 'lifecycle/destroy', true)
  // Must follow the loop, because it looks for the frame by name and moves it above all other
  // parts.
  applyPhoneMockup(engine, page, 'dark')
  saveListingLocales(engine, texts)
}

const withCaption = ({ locale, values }: ListingTexts, key: string, { en, de }: Bilingual): ListingTexts => ({
  locale,
  values: { en: { ...values.en, [key]: en }, de: { ...values.de, [key]: de } },
})
