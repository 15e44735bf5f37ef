import type { BlockId } from 'editor-kit/module'
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'

let editor: TrelvoEditorSDK
let host: HTMLElement
let steps: string[]
let blocks: Record<'low' | 'middle' | 'high' | 'text' | 'group', BlockId>

const pageSpec = { width: 400, height: 300, unit: 'Pixel' }

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  host = document.body.appendChild(document.createElement('div'))
  host.style.cssText = 'width: 900px; height: 600px'
  editor = await TrelvoEditorSDK.create(host, { baseURL: '/assets/', ui: { baseURL: '/assets/ui/' } })
  editor.feature.enable('*')
  const internal = editor.engine._legacyApi
  const execute = internal.execute.bind(internal) as (...given: unknown[]) => Promise<never>
  vi.spyOn(internal, 'execute').mockImplementation((...given: unknown[]) => {
    const [command, parameters] = given
    if (command === 'ozm/editor/history/createSnapshot') steps.push((parameters as [string])[0])
    return execute(...given)
  })
})
afterAll(() => {
  editor.dispose()
  host.remove()
})

const run = (id: string, ...given: unknown[]) => editor.actions.run(id, ...given)

function select(...ids: readonly BlockId[]): void {
  const { block } = editor.engine
  for (const id of block.findAllSelected()) block.setSelected(id, false)
  for (const id of ids) block.setSelected(id, true)
}

beforeEach(async () => {
  steps = []
  await run('scene.create', { page: pageSpec, pageCount: 2 })
  const { block, scene } = editor.engine
  const [page] = scene.getPages() as [BlockId]
  block.setDuration(page, 10)
  const add = (type: string) => {
    const id = block.create(type)
    block.appendChild(page, id)
    block.setWidth(id, 50)
    block.setHeight(id, 50)
    block.setDuration(id, 10)
    if (type === 'graphic') {
      block.setShape(id, block.createShape('rect'))
      block.setFill(id, block.createFill('color'))
    }
    return id
  }
  const [low, middle, high, text] = [add('graphic'), add('graphic'), add('graphic'), add('text')]
  blocks = { low, middle, high, text, group: block.group([add('graphic'), add('graphic')]) }
  editor.engine.editor.addUndoStep()
  steps = []
})

test('each command makes one undo step with its name, which takes all of it back', async () => {
  const { block, scene } = editor.engine
  const [first, second] = scene.getPages() as [BlockId, BlockId]
  const { low, middle, high, text, group } = blocks
  const order = (...ids: BlockId[]) => block.getChildren(first).filter((id) => ids.includes(id))
  const shapes = () => order(low, middle, high)

  const cases: readonly (readonly [
    id: string,
    selected: BlockId[],
    step: string,
    effect: () => unknown,
    now: unknown,
  ])[] = [
    ['selection.duplicate', [low], 'action.block.duplicate', () => block.getChildren(first).length, 6],
    ['selection.delete', [low, middle], 'action.block.delete', () => block.getChildren(first).length, 3],
    ['cut', [low], 'action.block.delete', () => block.isValid(low), false],
    ['selection.group', [low, middle], 'action.group', () => block.getParent(low) === block.getParent(middle), true],
    ['selection.ungroup', [group], 'action.ungroup', () => block.isValid(group), false],
    ['selection.bringForward', [low, middle], 'action.arrange.bringForward', shapes, [high, low, middle]],
    ['selection.sendBackward', [high], 'action.arrange.sendBackward', shapes, [low, high, middle]],
    ['selection.bringToFront', [low, middle], 'action.arrange.toFront', shapes, [high, low, middle]],
    ['selection.sendToBack', [middle, high], 'action.arrange.toBack', shapes, [middle, high, low]],
    ['selection.rotateCWExtended', [low], 'action.block.rotate', () => block.getRotation(low).toFixed(2), '0.26'],
    [
      'text.toggleUnderline',
      [text, low],
      'action.property.update',
      () => block.getTextDecorations(text)[0]?.lines.join(),
      'Underline',
    ],
    ['selection.split', [low], 'action.splitClip', () => block.getDuration(low), 4],
    ['page.add', [], 'action.page.add', () => scene.getPages().length, 3],
    ['page.moveDown', [first], 'action.pageMove.down.description', () => scene.getPages(), [second, first]],
  ]
  const design = () => block.saveToString(scene.getPages())
  const before = await design()
  block.setPlaybackTime(first, 4)
  for (const [id, selected, step, effect, now] of cases) {
    select(...selected)
    await run(id)
    expect([id, effect(), steps.splice(0)]).toEqual([id, now, [step]])
    await run('history.undo')
    expect(await design(), `${id} undone`).toBe(before)
  }
})
