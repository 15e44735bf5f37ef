/*
 * Makes designs that have no conversation: loose files for the library and the templates of a
 * pack. Both go through `savedDocument`, which turns a brief into a plan, a picture, a scene and a
 * thumbnail on the shelf it is given. Loose files get a shelf each, while the templates share that
 * of the pack. The pack also carries sources for colours, images and a typeface, written as JSON
 * text.
 */
import { rgbaOf } from 'basics/colors'
import { itemAt } from 'basics/lists'
import type { PackSource } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { composePages } from '../design/composePages'
import { pageSvg, readPagePicture } from '../design/pageSvg'
import { paintPicture } from '../design/paintPicture'
import { configFor, planFromMessage } from '../design/plan/planFromMessage'
import { prepareSceneFiles } from '../design/scene/prepareSceneFiles'
import { writeScene } from '../design/scene/writeScene'
import { dataAddress } from '../server/files/dataAddress'
import type { DesignDocument, LibraryFile, StoredPack } from '../store/records'
import type { Shelf, Store } from '../store/Store'
import { daysAgo } from './playedDesign'
import { apple, symbolAlone, wavePattern } from './styles/drawings'
import { packStyleId, samplePackId } from './styles/sampleStyles'
import { fontPath } from './styles/styleParts'

/**
 * The thumbnail is required here because `samplePack` reads its file to make a preview.
 */
type SavedDocument = DesignDocument & Required<Pick<DesignDocument, 'thumbnail'>> & { readonly title: string }

/** A design file as the editor would have saved it, with no conversation around it. */
async function savedDocument(store: Store, shelf: Shelf, brief: string): Promise<SavedDocument> {
  // Everything follows from the brief: the plan drawn from it supplies motif, palette and seed for
  // the picture.
  const drawn = planFromMessage(brief)
  const picture = await paintPicture({
    motif: itemAt(drawn.motifs, 0),
    palette: drawn.palette,
    seed: drawn.seed,
    ratio: 1,
    longerSide: 720,
  })
  const file = await store.keepFile(shelf, picture, 'png')
  // The plan has to name the kept file before pages are composed from it, since the scene files
  // and the scene are then made from both. Only the first motif is painted, so there is exactly
  // one picture.
  const plan = { ...drawn, pictures: [file] }
  const pages = composePages(plan)
  const files = await prepareSceneFiles(store, shelf, pages, plan)
  // Scene and thumbnail don't need each other and are made side by side. The thumbnail shows the
  // first page only, with the picture read back from the shelf.
  const [scene, thumbnail] = await Promise.all([
    store.keepFile(shelf, writeScene(pages, plan, files), 'scene'),
    readPagePicture(store.filePath(shelf, file)).then((shown) =>
      store.keepFile(shelf, pageSvg(itemAt(pages, 0), [shown], 480), 'svg'),
    ),
  ])
  // `plan` and `scenePlan` are the same object, as the scene was written from this very plan. The
  // thumbnail has the document's revision, 1, for the same reason.
  return {
    title: plan.texts.headline,
    config: configFor(plan),
    designType: plan.designType,
    jobId: plan.jobId,
    revision: 1,
    scene,
    thumbnail: { file: thumbnail, revision: 1 },
    plan,
    scenePlan: plan,
  }
}

export function looseFiles(store: Store): Promise<LibraryFile[]> {
  const files = [
    {
      id: '5eed0000-0030-4000-8000-000000000010',
      brief: 'Bookmark for the “Slow Reading” club',
      days: 15,
      unsaved: false,
    },
    {
      id: '5eed0000-0031-4000-8000-000000000010',
      brief: 'Post about the garden tour on Sunday',
      days: 2,
      unsaved: true,
    },
  ]
  return Promise.all(
    files.map(async ({ id, brief, days, unsaved }) => {
      const document = await savedDocument(store, { saved: id }, brief)
      // Saved now and then moved back as a whole, so the times in the record keep their distance
      // from one another.
      return daysAgo({ ...document, uri: `design:${id}`, savedAt: Date.now(), unsaved }, days)
    }),
  )
}

export async function samplePack(store: Store): Promise<StoredPack> {
  const shelf = { pack: samplePackId }
  const briefs = ['Poster for the “Autumn List”, in green', 'Post about a new book, in red']
  const templates = await Promise.all(
    briefs.map(async (brief, index) => {
      const document = await savedDocument(store, shelf, brief)
      // The preview holds the thumbnail's content as a data address, so showing it takes no access
      // to the pack's shelf.
      const preview = await dataAddress(store.filePath(shelf, document.thumbnail.file))
      return { ...document, id: `template-${index + 1}`, preview }
    }),
  )
  return { id: samplePackId, title: 'Orchard Press', version: '1.2.0', templates, sources }
}

const content = (id: string, assets: readonly object[]) => JSON.stringify({ version: '3.0.0', id, assets })

/**
 * Base64 keeps the quotes, angle brackets and `#` of a drawing from breaking the address.
 */
const embedded = (drawing: string) => `data:image/svg+xml;base64,${Buffer.from(drawing).toString('base64')}`

const color = (id: string, label: string, hex: string) => ({
  id,
  label: { en: label },
  payload: { color: { colorSpace: 'sRGB', ...rgbaOf(hex) } },
})

/**
 * Width and height must be given by hand to match the drawing: 100 by 100 for a lone symbol, 80 by
 * 40 for the wave pattern.
 */
const picture = (id: string, label: string, drawing: string, width: number, height: number) => ({
  id,
  label: { en: label },
  meta: { uri: embedded(drawing), thumbUri: embedded(drawing), mimeType: 'image/svg+xml', width, height },
})

/**
 * Built as the module loads, so the helpers above, being constants, must stay above it.
 * `samplePack` may stand earlier because it reads this only when called. Images are embedded, but
 * the typeface points to a font file of the style `packStyleId`, which has to be there for the
 * font to load.
 */
const sources: readonly PackSource[] = [
  {
    id: `${samplePackId}.colors`,
    kind: 'colors',
    json: content(`${samplePackId}.colors`, [
      color('leaf', 'Leaf', '#3f7a4d'),
      color('paper', 'Paper', '#f7f3e6'),
      color('russet', 'Russet', '#c9472b'),
    ]),
  },
  {
    id: `${samplePackId}.images`,
    kind: 'images',
    json: content(`${samplePackId}.images`, [
      picture('apple', 'Apple', symbolAlone(apple('#3f7a4d', '#f7f3e6')), 100, 100),
      picture('endpaper', 'Endpaper', wavePattern('#3f7a4d'), 80, 40),
    ]),
  },
  {
    id: `${samplePackId}.typefaces`,
    kind: 'typefaces',
    json: content(`${samplePackId}.typefaces`, [
      {
        id: 'instrument-serif',
        label: { en: 'Instrument Serif' },
        payload: {
          typeface: {
            name: 'Instrument Serif',
            fonts: [
              {
                uri: brandFileUrl(packStyleId, fontPath('Instrument Serif', 400)),
                subFamily: 'Regular',
                weight: 'normal',
                style: 'normal',
              },
            ],
          },
        },
      },
    ]),
  },
]
