/*
 * Copies the fonts and backdrop pictures of the given pages into the store and returns lookups for
 * them. All reading and storing is awaited first, so fontOf and fileOf can answer at once from
 * maps. Those maps hold only the typefaces and backdrops found in these pages, so pages laid out
 * with the result must be the same ones.
 */
import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { need } from 'basics/records'
import { fontWeightName, fontWeightNumber } from 'editor-kit/module'
import { samplePicture, subFamilyOf } from 'platform/content'
import type { BlockValues } from 'platform/engine-module/scene-form'
import { workspaceFile } from 'platform/engine-module/scene-form'
import { roundToHundred } from 'renderer/style/document'
import type { Shelf, Store } from '../../store/Store'
import { unpackedFont } from '../../styles/fonts/fontFacts'
import type { PageLayout } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { type Face, nearestFile, standIn, typefaceKey, typefaceOf } from '../typefaces'
import type { SceneFiles } from './writeScene'

type TextFont = NonNullable<BlockValues['textFont']>

/** Keeps all that these pages show beside the scene, so that it opens the same wherever the design goes. */
export async function prepareSceneFiles(
  store: Store,
  shelf: Shelf,
  pages: readonly PageLayout[],
  plan: DesignPlan,
): Promise<SceneFiles> {
  const { pictures, clips, recordings } = plan
  const faces = pages.flatMap(({ blocks }) => blocks.flatMap((block) => (block.kind === 'text' ? [block.face] : [])))
  // Faces with the same key fall together here, so each typeface is read and stored once however
  // many texts use it.
  const typefaces = new Map(faces.map((face) => [typefaceKey(face), face]))
  const fonts = new Map(
    await Promise.all([...typefaces].map(async ([key, face]) => [key, await keepFamily(store, shelf, face)] as const)),
  )
  const keepBackdrop = async (name: string) =>
    [name, await store.keepFile(shelf, await readFile(samplePicture(name)), 'png')] as const
  const files = new Map<string, string>(
    await Promise.all(pages.flatMap(({ backdrop }) => (backdrop ? [keepBackdrop(backdrop.picture)] : []))),
  )
  return {
    pictures: pictures.filter(Boolean),
    clips,
    recordings,
    // The map gives the whole typeface; weight and style are then chosen for the face that was
    // asked for.
    fontOf: (face) => fontIn(need(fonts, typefaceKey(face)), face),
    fileOf: (name) => need(files, name),
  }
}

/** Every weight of a family as a file of the design. */
async function keepFamily(store: Store, shelf: Shelf, face: Face): Promise<TextFont['typeface']> {
  // Holds promises, not finished names, because the files below are handled at the same time. If
  // weights 400 and 700 share one path, the second finds the first one's promise and the font is
  // stored once.
  const kept = new Map<string, Promise<string>>()
  const keep = (path: string) => {
    const file =
      kept.get(path) ?? readFile(path).then(async (font) => store.keepFile(shelf, await unpackedFont(font), 'ttf'))
    kept.set(path, file)
    return file
  }
  const wanted = typefaceOf(face)
  // The files may have gone with the design that had them.
  const isThere = wanted.files.every(({ path }) => existsSync(path))
  // One missing file replaces the whole family. Name and files are taken from the same typeface,
  // so a text is not given one family's name with another's files.
  const { name: family, files } = isThere ? wanted : typefaceOf({ family: standIn })
  const fonts = files.map(async ({ weight, style, path }) => {
    const name = fontWeightName(roundToHundred(weight))
    return { uri: workspaceFile(await keep(path)), subFamily: subFamilyOf(name, style), weight: name, style }
  })
  return { name: family, fonts: await Promise.all(fonts) }
}

function fontIn(typeface: TextFont['typeface'], face: Face): TextFont {
  // Kept fonts carry their weight as a name, but the nearest one is sought by number, so weights
  // are converted for the search and back again for the result.
  const { weight, style, uri } = nearestFile(
    typeface.fonts.map((font) => ({ ...font, weight: fontWeightNumber(font.weight) })),
    face,
  )
  return { typeface, weight: fontWeightName(weight), style, uri }
}
