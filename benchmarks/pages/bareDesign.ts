import type { TrelvoEngine } from 'editor-kit'

/** Milliseconds in which an engine starts on a page of its own and draws a design, with its typefaces and pictures. */
export async function timeDesign(scene: string, designId: string): Promise<number> {
  const start = performance.now()
  const { TrelvoEngine } = await import('editor-kit')
  const engine = await TrelvoEngine.init({ baseURL: './assets/' })
  const canvas = document.body.appendChild(engine.element!)
  // As large as in the studio: without any extent there is nothing to draw.
  canvas.style.cssText = 'position:fixed;inset:0 0 0 350px;width:auto;height:auto'
  engine.editor.setURIResolver((address, resolve) =>
    address.startsWith('workspace://')
      ? address.replace('workspace://', `brisel://asset/${designId}/`)
      : resolve(address),
  )
  await engine.scene.loadFromString(scene)
  const [page] = engine.scene.getPages()
  await engine.scene.zoomToBlock(page!, { padding: 60 })
  await engine.block.forceLoadResources([page!])
  await updated(engine)
  return performance.now() - start
}

function updated(engine: TrelvoEngine): Promise<void> {
  return new Promise((resolve) => {
    const end = engine.addPostUpdateCallback(() => {
      end()
      resolve()
    })
  })
}
