import { TrelvoEngine } from 'editor-kit/engine'
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'

const rounds = 6
const page = { width: 800, height: 600 }

/** Milliseconds until a page is painted, by an editor and by its engine alone. */
export async function timeOpening(): Promise<{ readonly editor: number; readonly engine: number }> {
  const least = { editor: Number.POSITIVE_INFINITY, engine: Number.POSITIVE_INFINITY }
  // In turns, so that a busy moment meets both.
  for (let round = 0; round < rounds; round++) {
    least.engine = Math.min(least.engine, await time(openEngine))
    least.editor = Math.min(least.editor, await time(openEditor))
  }
  return least
}

/** Opens editors one after the other and leaves none. */
export async function leave(count: number): Promise<void> {
  for (let index = 0; index < count; index++) (await openEditor())()
}

async function time(show: () => Promise<() => void>): Promise<number> {
  const start = performance.now()
  const close = await show()
  const took = performance.now() - start
  close()
  return took
}

async function openEditor(): Promise<() => void> {
  const host = place()
  const trelvo = await TrelvoEditorSDK.create(host, { baseURL: 'assets/' })
  addPage(trelvo.engine)
  await trelvo.actions.run('zoom.toPage')
  await painted(trelvo.engine)
  return () => {
    trelvo.dispose()
    host.remove()
  }
}

async function openEngine(): Promise<() => void> {
  const host = place()
  const engine = await TrelvoEngine.init({ baseURL: 'assets/' })
  host.append(engine.element!)
  const shown = addPage(engine)
  await engine.scene.zoomToBlock(shown)
  await painted(engine)
  return () => {
    engine.dispose()
    host.remove()
  }
}

function place(): HTMLElement {
  const host = document.body.appendChild(document.createElement('main'))
  host.style.height = '700px'
  return host
}

function addPage({ block, scene }: TrelvoEngine): number {
  const shown = block.create('page')
  block.appendChild(scene.create(), shown)
  block.setWidth(shown, page.width)
  block.setHeight(shown, page.height)
  return shown
}

/** With the next update the page is drawn, and with the frame after it the window shows it. */
async function painted(engine: TrelvoEngine): Promise<void> {
  await new Promise<void>((resolve) => {
    const remove = engine.addPostUpdateCallback(() => {
      remove()
      resolve()
    })
  })
  await new Promise(requestAnimationFrame)
}
