import { sceneToText } from 'platform/engine-module/scene-form'
import { type OpenScene, openScene } from './OpenScene'

/** The files of its design that a scene names. */
export const sceneAssets = (text: string): readonly string[] => assetsNamed(openScene(text))

/** The same without the small pictures that stand in for others while those load. */
export function shownAssets(text: string): readonly string[] {
  const open = openScene(text)
  for (const fill of open.blocks.all())
    if (fill.type.name === 'fill/image') open.blocks.write(fill, 'fill/image/previewFileURI', '')
  return assetsNamed(open)
}

function assetsNamed({ blocks, scene }: OpenScene): readonly string[] {
  const found = new Set<string>()
  sceneToText(blocks, scene, {
    changeAddress: (address) => {
      const [, name] = /^workspace:\/\/assets\/([\da-f]{64}\.[a-z\d]+)/.exec(address) ?? []
      if (name) found.add(name)
      return address
    },
  })
  return [...found]
}
