import { blocksToText } from 'platform/engine-module/scene-form'
import { textsField } from './listingTexts'
import { openScene, pagesIn } from './OpenScene'

/** One page by itself, as the editor takes it over from a variation. */
export interface ScenePage {
  readonly scene: string
  readonly purpose: string | null
  readonly width: number
  readonly height: number
}

export function scenePages(text: string): readonly ScenePage[] {
  const open = openScene(text)
  const { blocks, scene } = open
  const texts = scene.values.metadata[textsField]
  return pagesIn(open).map((page) => {
    // Screenshots of a listing take along what they say in each language.
    if (texts) blocks.write(page, 'metadata', { ...page.values.metadata, [textsField]: texts })
    return {
      scene: blocksToText(blocks, [page]),
      purpose: page.values.metadata['brisel.pagePurpose'] ?? null,
      width: page.values.width,
      height: page.values.height,
    }
  })
}

/** The variants whose pages a scene shows; none where it is the design itself. */
export const variantsInScene = (text: string): readonly string[] =>
  pagesIn(openScene(text)).flatMap(({ values }) => values.metadata['brisel.variant'] ?? [])
