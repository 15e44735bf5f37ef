import { readFile } from 'node:fs/promises'
import { samplePicture } from 'platform/content'
import type { BlockValues } from 'platform/engine-module/scene-form'
import { workspaceFile } from '../../snapshot/addresses'
import type { Shelf, Store } from '../../store/Store'
import { unpackedFont } from '../../styles/fonts/fontFacts'
import type { PageLayout } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { filesOfFamily } from '../typefaces'
import type { SceneFiles } from './writeScene'

type TextFont = NonNullable<BlockValues['textFont']>
type Weight = TextFont['weight']

const weightNames: Readonly<Record<number, readonly [name: Weight, subFamily: string]>> = {
  100: ['thin', 'Thin'],
  200: ['extraLight', 'Extra Light'],
  300: ['light', 'Light'],
  400: ['normal', 'Regular'],
  500: ['medium', 'Medium'],
  600: ['semiBold', 'Semi Bold'],
  700: ['bold', 'Bold'],
  800: ['extraBold', 'Extra Bold'],
  900: ['heavy', 'Black'],
}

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
    // biome-ignore lint/style/noNonNullAssertion: all families of the pages have been kept
    fontOf: ({ family, weight }) => nearestFont(fonts.get(family)!, weight),
    // biome-ignore lint/style/noNonNullAssertion: so have the files
    fileOf: (name) => files.get(name)!,
  }
}

/** Every weight of a family as a file of the design. */
async function keepFamily(store: Store, shelf: Shelf, family: string): Promise<TextFont['typeface']> {
  const kept = filesOfFamily(family).map(async ({ weight, style, path }) => {
    // biome-ignore lint/style/noNonNullAssertion: every hundred from 100 to 900 has its names
    const [name, subFamily] = weightNames[Math.min(900, Math.max(100, Math.round(weight / 100) * 100))]!
    const file = await store.keepFile(shelf, await unpackedFont(await readFile(path)), 'ttf')
    return {
      uri: workspaceFile(file),
      subFamily: style === 'italic' ? `${subFamily} Italic`.replace('Regular ', '') : subFamily,
      weight: name,
      style,
    }
  })
  return { name: family, fonts: await Promise.all(kept) }
}

function nearestFont(typeface: TextFont['typeface'], weight: number): TextFont {
  const distance = (name: Weight) =>
    Math.abs(Number(Object.entries(weightNames).find(([, [each]]) => each === name)?.[0]) - weight)
  const upright = typeface.fonts.filter(({ style }) => style === 'normal')
  const nearest = (upright.length > 0 ? upright : typeface.fonts).reduce((closest, font) =>
    distance(font.weight) < distance(closest.weight) ? font : closest,
  )
  return { typeface, weight: nearest.weight, style: nearest.style, uri: nearest.uri }
}
