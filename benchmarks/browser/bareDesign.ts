import { TrelvoEngine } from 'editor-kit'

/** Starts an engine on a page of its own and draws a design, with its typefaces and pictures. */
export default async function drawDesign(scene: string, designId: string): Promise<void> {
  const engine = await TrelvoEngine.init({ baseURL: './assets/' })
  document.body.append(engine.element!)
  engine.editor.setURIResolver((address, resolve) =>
    address.startsWith('workspace://')
      ? address.replace('workspace://', `brisel://asset/${designId}/`)
      : resolve(address),
  )
  await engine.scene.loadFromString(scene)
  const [page] = engine.scene.getPages()
  await engine.scene.zoomToBlock(page!, { padding: 60 })
  await engine.block.forceLoadResources([page!])
  await new Promise<void>((resolve) => {
    const end = engine.addPostUpdateCallback(() => {
      end()
      resolve()
    })
  })
}
