import { Blocks, makeScene, readText, sceneToText } from 'platform/engine-module/scene-form'

/** The files of its design that a scene names. */
export const sceneAssets = (text: string): readonly string[] => assetsNamed(text, () => {})

/** The same without the small pictures that stand in for others while those load. */
export const shownAssets = (text: string): readonly string[] =>
  assetsNamed(text, (blocks) => {
    for (const fill of blocks.all())
      if (fill.type.name === 'fill/image') blocks.write(fill, 'fill/image/previewFileURI', '')
  })

function assetsNamed(text: string, prepare: (blocks: Blocks) => void): readonly string[] {
  const blocks = new Blocks()
  const found = new Set<string>()
  const scene = makeScene(blocks, readText(text))
  prepare(blocks)
  sceneToText(blocks, scene, {
    changeAddress: (address) => {
      const [, name] = /^workspace:\/\/assets\/([\da-f]{64}\.[a-z\d]+)/.exec(address) ?? []
      if (name) found.add(name)
      return address
    },
  })
  return [...found]
}
