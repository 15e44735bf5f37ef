/**
 * Makes the content files anew: npm run script -- platform/content/make.ts. Texts, effects and filters are shown on their cards
 * as the engine draws them.
 */

import { mkdir, readdir, rm, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { rgbaOf } from 'basics/colors'
import { sceneOf, TrelvoEngine } from 'editor-kit/engine'
import { contentFolder, fileBehind } from './addresses'
import type { ContentAsset, ContentSource } from './ContentSource'
import { colorTable } from './drawings/colorTable'
import { pictureSize, pictures } from './drawings/landscapes'
import { motionCards, motionSide } from './drawings/motion'
import { listShipped } from './listShipped'
import { makeComponent, makePart } from './makeComponent'
import { films, sounds, sources } from './sources'
import { type CaptionMotion, captionPresets, captionTexts } from './sources/captionStyles'
import { components, textComponents } from './sources/components'
import { images, pictureAddress } from './sources/images'
import { blurs, colorGrades, effects, filters } from './sources/looks'
import { filmTemplates, type TemplateSource, templates } from './sources/templates'
import { text } from './sources/text'
import { textCurves, textStyles } from './sources/textStyles'

/**
 * Only the id of a source is needed, so callers without a whole source pass an object with just
 * that. The name may hold folders, such as thumbnails/, which are made on the way.
 */
async function write(source: Pick<ContentSource, 'id'>, name: string, content: string | Uint8Array): Promise<void> {
  const file = join(contentFolder, source.id, name)
  await mkdir(dirname(file), { recursive: true })
  await writeFile(file, content)
}

// Saved blocks have names that nobody else has, but the same ones each time, so that only files with other content change.
let count = 0
// The count runs on through the whole script, so a name depends on how many were asked for before
// it. One more block in an early step shifts the names in all later files.
crypto.randomUUID = () => `00000000-0000-4000-8000-${String(++count).padStart(12, '0')}`

/**
 * One engine serves all steps, and its messages are dropped.
 */
const engine = await TrelvoEngine.init({ logger: () => {} })
const { asset, block, editor, scene } = engine
// Addresses for which fileBehind knows a file are read from there; all others are resolved as the
// engine would by itself.
editor.setURIResolver((uri, byDefault) => fileBehind(uri) ?? byDefault(uri))

interface Card {
  readonly width: number
  readonly height: number
}

/** Draws what `furnish` puts on a page of its own. */
async function draw(
  { width, height }: Card,
  furnish: (page: number) => unknown,
  side = width,
  mimeType: 'image/webp' | 'image/png' = 'image/webp',
): Promise<Uint8Array> {
  // Each picture begins with a new scene in the shared engine. Draws must therefore be awaited one
  // after the other: two at once would work on each other's scene.
  scene.create()
  const page = block.create('page')
  block.appendChild(sceneOf(engine), page)
  block.setSize(page, width, height)
  // Without a fill the ground stays transparent, unless furnish calls show, which turns the fill
  // on again.
  block.setFillEnabled(page, false)
  await furnish(page)
  // The side is the width in pixels, and the height follows the card's proportions: a card of 480
  // by 320 with a side of 240 gives 240 by 160.
  const picture = await block.export(page, {
    mimeType,
    webpQuality: 0.82,
    pngCompressionLevel: 9,
    targetWidth: side,
    targetHeight: (side * height) / width,
  })
  return new Uint8Array(await picture.arrayBuffer())
}

/** Fills a page with a picture. */
function show(page: number, uri: string): void {
  const fill = block.createFill('image')
  block.setString(fill, 'fill/image/imageFileURI', uri)
  block.setFill(page, fill)
  block.setFillEnabled(page, true)
}

/**
 * Encoding is needed above all for the # in colours and in url(#…), which would otherwise end the
 * data and begin a fragment.
 */
const drawn = (drawing: string) => `data:image/svg+xml,${encodeURIComponent(drawing)}`

/**
 * Drops the first two parts of an address, because write puts the content folder and the source's
 * id in front again: a/b/thumbnails/c.webp becomes thumbnails/c.webp.
 */
const fileOf = (address: unknown): string => String(address).split('/').slice(2).join('/')

async function makePictures(): Promise<void> {
  for (const [name, drawing] of Object.entries(pictures)) {
    const { width, height } = pictureSize
    const uri = drawn(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${drawing}</svg>`)
    await write(images, `pictures/${name}.webp`, await draw(pictureSize, (page) => show(page, uri)))
    await write(images, `thumbnails/${name}.webp`, await draw(pictureSize, (page) => show(page, uri), 360))
  }
}

/** Without a ground: the library's cards have their own. */
const card: Card = { width: 1080, height: 1080 }

/** In the middle, as large as these parts of the card allow. */
function placeOnCard(id: number, across: number, along: number): void {
  const [width, height] = [block.getFrameWidth(id), block.getFrameHeight(id)]
  // The smaller ratio wins, so neither side outgrows its part. A text of 540 by 200 with 0.76 and
  // 0.6 could grow by 820.8 / 540 = 1.52 or by 648 / 200 = 3.24, and gets 1.52. Centring comes
  // last, since scaling changes the room it takes.
  block.scale(id, Math.min((card.width * across) / width, (card.height * along) / height))
  block.alignHorizontally([id], 'Center')
  block.alignVertically([id], 'Center')
}

async function placed(shown: Parameters<typeof asset.defaultApplyAsset>[0]): Promise<number> {
  const id = await asset.defaultApplyAsset(shown)
  // Stops the whole run, so that no empty card is written.
  if (id === undefined) throw new Error(`Nothing came of “${shown.label}”.`)
  return id
}

async function makeTexts(source: ContentSource): Promise<void> {
  // The preset's own thumbnail address decides where its card is written, so list and files cannot
  // drift apart.
  for (const preset of source.assets) await write(source, fileOf(preset.meta?.thumbUri), await drawText(preset))
}

/** A text as large as its card allows. */
const drawText = ({ label, tags: _, payload: { words: _words, ...payload } = {}, ...preset }: ContentAsset) =>
  draw(card, async () => placeOnCard(await placed({ ...preset, payload, label: label.en }), 0.76, 0.6), 240)

async function makeComponents(): Promise<void> {
  for (const component of components) {
    const thumbnail = await draw(
      card,
      async (page) => {
        const group = makeComponent(engine, page, component.parts)
        await block.forceLoadResources([page])
        // Saved before it is scaled and centred, so the file keeps the component's own size and
        // only the card shows it fitted.
        await write(textComponents, `${component.name}.ozm`, await block.saveToString([group]))
        // The longer side takes 84% of the card, 907.2: a group of 600 by 300 is scaled by 1.512.
        block.scale(group, (card.width * 0.84) / Math.max(block.getFrameWidth(group), block.getFrameHeight(group)))
        block.alignHorizontally([group], 'Center')
        block.alignVertically([group], 'Center')
      },
      240,
    )
    await write(textComponents, `thumbnails/${component.name}.webp`, thumbnail)
  }
}

/**
 * The animation belongs to no block yet; the caller has to set it as the entrance or exit of one.
 */
function motion({ type, seconds }: CaptionMotion): number {
  const animation = block.createAnimation(type)
  block.setDuration(animation, seconds)
  return animation
}

/** Each with the text whose looks and movements captions take over, shown as on a film. */
async function makeCaptionStyles(): Promise<void> {
  for (const { name, text: style, enter, leave } of captionTexts) {
    const thumbnail = await draw(
      card,
      async (page) => {
        show(page, pictureAddress('fjord'))
        const id = await placed({ ...style, label: 'Hey!' })
        if (enter) block.setInAnimation(id, motion(enter))
        if (leave) block.setOutAnimation(id, motion(leave))
        // The file has to keep the animations and the original size, so saving comes before both
        // are changed for the card.
        await write(captionPresets, `${name}.ozm`, await block.saveToString([id]))
        // A still could otherwise catch the text in the midst of its entrance. Either animation
        // may be missing, hence the check.
        for (const animation of [block.getInAnimation(id), block.getOutAnimation(id)])
          if (block.isValid(animation)) block.destroy(animation)
        placeOnCard(id, 0.58, 0.4)
      },
      240,
    )
    await write(captionPresets, `thumbnails/${name}.webp`, thumbnail)
  }
}

/** A scene finds its files beside the editor's own, wherever that is. */
function withRelativeAddresses(saved: string): string {
  // The first four characters stand apart, and the rest is Base64. atob gives one character for
  // each byte, so replacing plain ASCII leaves all other bytes as they were, and btoa can take
  // them back.
  const [form, content] = [saved.slice(0, 4), saved.slice(4)]
  return form + btoa(atob(content).replaceAll('{{base_url}}/', ''))
}

async function makeTemplates({ id, templates }: TemplateSource): Promise<void> {
  // What remains of a template after the named parts is its width and height, which draw takes as
  // the card.
  for (const { name, parts, picture, seconds, ...size } of templates) {
    const thumbnail = await draw(
      size,
      async (page) => {
        show(page, pictureAddress(picture))
        const made = parts.map((part) => makePart(engine, page, part))
        // Without seconds, a template stays a still one and none of the timing below applies.
        if (seconds) {
          scene.setMode('Video')
          block.setDuration(page, seconds)
          for (const [index, part] of made.entries()) {
            // Parts enter 0.6 seconds apart and all last until the page ends. With 6 seconds, the
            // third starts at 1.2 and lasts 4.8. The seconds must exceed the last start, or that
            // part would have no time left.
            const start = index * 0.6
            block.setTimeOffset(part, start)
            block.setDuration(part, seconds - start)
            block.setInAnimation(part, motion({ type: 'fade', seconds: 0.6 }))
          }
        }
        await block.forceLoadResources([page])
        await write({ id }, `${name}.ozm`, withRelativeAddresses(await scene.saveToString()))
        // At time 0 the first fade would only be starting. Halfway through 6 seconds, the first
        // five parts have come in completely. It is set after saving, so the file does not depend
        // on it.
        if (seconds) block.setPlaybackTime(page, seconds / 2)
      },
      360,
    )
    await write({ id }, `thumbnails/${name}.webp`, thumbnail)
  }
}

/** The picture on which effects, blurs and filters are shown. */
const sample = (page: number) => show(page, pictureAddress('citrus'))
const sampleCard: Card = { width: 480, height: 320 }

/** Where the first values of an effect leave the sample as it is. */
const shownWith: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  green_screen: { 'effect/green_screen/fromColor': '#ff7a60' },
}

async function makeLooks(): Promise<void> {
  for (const { meta = {} } of effects.assets)
    await write(
      effects,
      fileOf(meta.thumbUri),
      await draw(
        sampleCard,
        (page) => {
          sample(page)
          const type = String(meta.effectType)
          const effect = block.createEffect(type as never)
          // The table is keyed by what follows the last slash of the type. An effect without an
          // entry there keeps its first values.
          for (const [path, color] of Object.entries(shownWith[type.slice(type.lastIndexOf('/') + 1)] ?? {}))
            block.setColor(effect, path, rgbaOf(color))
          block.appendEffect(page, effect)
        },
        240,
      ),
    )
  for (const { meta = {} } of blurs.assets)
    await write(
      blurs,
      fileOf(meta.thumbUri),
      await draw(
        sampleCard,
        (page) => {
          sample(page)
          block.setBlur(page, block.createBlur(String(meta.blurType) as never))
          block.setBlurEnabled(page, true)
        },
        240,
      ),
    )
}

async function makeFilters(): Promise<void> {
  // The tables are on disk before any card is drawn, so that filters which refer to them can be
  // shown.
  for (const [name, grade] of Object.entries(colorGrades)) await write(filters, `tables/${name}.png`, colorTable(grade))
  for (const { meta = {} } of filters.assets)
    await write(
      filters,
      fileOf(meta.thumbUri),
      await draw(
        sampleCard,
        (page) => {
          sample(page)
          const { uri } = meta
          // An address marks a filter that works by a table; one without it is made of a dark and
          // a light colour.
          const isTable = uri !== undefined
          const effect = block.createEffect(isTable ? 'lut_filter' : 'duotone_filter')
          if (isTable) {
            block.setString(effect, 'effect/lut_filter/lutFileURI', uri)
            block.setInt(effect, 'effect/lut_filter/horizontalTileCount', Number(meta.horizontalTileCount))
            block.setInt(effect, 'effect/lut_filter/verticalTileCount', Number(meta.verticalTileCount))
          } else {
            block.setColor(effect, 'effect/duotone_filter/darkColor', rgbaOf(String(meta.darkColor)))
            block.setColor(effect, 'effect/duotone_filter/lightColor', rgbaOf(String(meta.lightColor)))
          }
          block.appendEffect(page, effect)
        },
        240,
      ),
    )
}

/** Cards of what the engine itself offers. */
async function makeMotionCards(): Promise<void> {
  const size: Card = { width: motionSide, height: motionSide }
  for (const [id, cards] of Object.entries(motionCards))
    for (const [kind, drawing] of Object.entries(cards)) {
      // Drawn at one and a half times its size: 120 units become 180 pixels.
      const picture = await draw(size, (page) => show(page, drawn(drawing)), 1.5 * motionSide, 'image/png')
      await write({ id }, `thumbnails/${kind}.png`, picture)
    }
}

/**
 * These two folders outlive the clearing below, because no step here could make their recordings
 * again. Everything else in the content folder is deleted, including files put there by hand.
 */
const recorded = [films.id, sounds.id]
for (const id of await readdir(contentFolder))
  if (!recorded.includes(id)) await rm(join(contentFolder, id), { recursive: true })
// Writing starts only after the clearing, which would otherwise remove the new files too.
for (const source of sources) {
  const { id, assets, files = {} } = source
  await write(source, 'content.json', `${JSON.stringify({ version: '1.0.0', id, assets })}\n`)
  for (const [name, content] of Object.entries(files)) await write(source, name, content)
}
// Pictures come before the captions, templates and looks, whose cards are drawn on top of them.
await makePictures()
for (const source of [text, textStyles, textCurves]) await makeTexts(source)
await makeComponents()
await makeCaptionStyles()
for (const source of [templates, filmTemplates]) await makeTemplates(source)
await makeFilters()
await makeLooks()
await makeMotionCards()
// Nothing may be drawn after this.
engine.dispose()
// Comes last because the sizes are read from the finished files. The list lies beside the content
// folder, not in it, so it is neither cleared nor counted.
await writeFile(join(contentFolder, '../SHIPPED.md'), await listShipped())
