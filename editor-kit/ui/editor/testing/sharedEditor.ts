import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { afterAll } from 'vitest'
import { TrelvoEditorSDK } from '..'

/** What a test does with an editor, and sees of it. */
export interface EditorAtWork {
  readonly trelvo: TrelvoEditorSDK
  readonly engine: TrelvoEngine
  /** An empty page of 800 × 600. */
  readonly page: BlockId
  /** Everything that the editor draws but its canvas' content. */
  readonly view: HTMLElement
  /** The undo steps since the page was made, by their names. */
  readonly steps: string[]
  /** A rectangle of 100 × 100 on the page. */
  addRectangle(x?: number, y?: number): BlockId
  select(...blocks: BlockId[]): void
}

let opened: Promise<{ trelvo: TrelvoEditorSDK; view: HTMLElement }> | undefined
const steps: string[] = []

/** A whole editor with a new design. One serves all tests of a file, so the panels that a test opens it also closes. */
export async function sharedEditor(): Promise<EditorAtWork> {
  opened ??= openEditor()
  const { trelvo, view } = await opened
  const { engine } = trelvo
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setWidth(page, 800)
  block.setHeight(page, 600)
  trelvo.ui.closePanel('*')
  await nextUpdate(engine)
  engine.editor.addUndoStep()
  steps.length = 0
  return {
    trelvo,
    engine,
    page,
    view,
    steps,
    addRectangle(x = 0, y = 0) {
      const rectangle = block.create('graphic')
      block.setShape(rectangle, block.createShape('rect'))
      block.setFill(rectangle, block.createFill('color'))
      block.setWidth(rectangle, 100)
      block.setHeight(rectangle, 100)
      block.setPositionX(rectangle, x)
      block.setPositionY(rectangle, y)
      block.appendChild(page, rectangle)
      return rectangle
    },
    select(...blocks) {
      for (const other of block.findAllSelected()) block.setSelected(other, false)
      for (const each of blocks) block.setSelected(each, true)
    },
  }
}

/** In which the editor takes notice of a new scene. */
const nextUpdate = (engine: TrelvoEngine) =>
  new Promise<void>((resolve) => {
    const end = engine.addPostUpdateCallback(() => {
      queueMicrotask(end)
      resolve()
    })
  })

async function openEditor() {
  // The editor shows its facade to test tools.
  Object.assign(globalThis, { IS_PLAYWRIGHT: true })
  const host = document.body.appendChild(document.createElement('main'))
  host.style.height = '900px'
  const trelvo = await TrelvoEditorSDK.create(host, { baseURL: 'assets/', logger: () => {} })
  trelvo.feature.enable('zv.zelvan.*')
  trelvo.facade!.getUIEventEmitter().addGlobalListener((events) => {
    // Entering or leaving a group, which comes with the next selection, is no step.
    steps.push(...events.map(({ event }) => event).filter((event) => event !== 'element.group.change'))
  })
  const view = host.querySelector('#root-shadow')!.shadowRoot!.querySelector<HTMLElement>('[data-ozm-internal-target]')!
  return { trelvo, view }
}

afterAll(async () => {
  if (!opened) return
  const { trelvo } = await opened
  trelvo.dispose()
  opened = undefined
})
