import { readFile } from 'node:fs/promises'
import { clamp } from 'basics/numbers'
import { need } from 'basics/records'
import { fontWeightName, fontWeightNumber } from 'editor-kit/module'
import { samplePicture, subFamilyOf } from 'platform/content'
import type { BlockValues } from 'platform/engine-module/scene-form'
import { workspaceFile } from '../../snapshot/addresses'
import type { Shelf, Store } from '../../store/Store'
import { unpackedFont } from '../../styles/fonts/fontFacts'
import type { PageLayout } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { filesOfFamily } from '../typefaces'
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
  const families = new Set(
    pages.flatMap(({ blocks }) => blocks.flatMap((block) => (block.kind === 'text' ? [block.face.family] : []))),
  )
  const fonts = new Map(
    await Promise.all([...families].map(async (family) => [family, await keepFamily(store, shelf, family)] as const)),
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
    fontOf: ({ family, weight }) => nearestFont(need(fonts, family), weight),
    fileOf: (name) => need(files, name),
  }
}

/** Every weight of a family as a file of the design. */
async function keepFamily(store: Store, shelf: Shelf, family: string): Promise<TextFont['typeface']> {
  const kept = filesOfFamily(family).map(async ({ weight, style, path }) => {
    const name = fontWeightName(clamp(Math.round(weight / 100) * 100, 100, 900))
    const file = await store.keepFile(shelf, await unpackedFont(await readFile(path)), 'ttf')
    return {
      uri: workspaceFile(file),
      subFamily: subFamilyOf(name, style),
      weight: name,
      style,
    }
  })
  return { name: family, fonts: await Promise.all(kept) }
}

function nearestFont(typeface: TextFont['typeface'], weight: number): TextFont {
  const distance = (font: Pick<TextFont, 'weight'>) => Math.abs(fontWeightNumber(font.weight) - weight)
  const upright = typeface.fonts.filter(({ style }) => style === 'normal')
  const nearest = (upright.length > 0 ? upright : typeface.fonts).reduce((closest, font) =>
    distance(font) < distance(closest) ? font : closest,
  )
  return { typeface, weight: nearest.weight, style: nearest.style, uri: nearest.uri }
}
