import { Blocks, makeScene, readText, sceneToText } from 'platform/engine-module/scene-form'

/** The files of its design that a scene names. */
export function sceneAssets(text: string): readonly string[] {
  const blocks = new Blocks()
  const found = new Set<string>()
  sceneToText(blocks, makeScene(blocks, readText(text)), {
    changeAddress: (address) => {
      const [, name] = /^workspace:\/\/assets\/([\da-f]{64}\.[a-z\d]+)/.exec(address) ?? []
      if (name) found.add(name)
      return address
    },
  })
  return [...found]
}
