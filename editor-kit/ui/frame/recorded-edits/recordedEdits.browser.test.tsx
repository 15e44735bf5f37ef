/*
 * Mounts sliders that write opacity through `useRecordedEdit` on a shared engine, and counts the
 * undo steps that their gestures leave. Each slider puts its handles into `sliders` when it
 * renders, so a test first shows blocks, then drags and releases. `History` tells its listeners at
 * once, while the engine tells of the same change with a later update; tests wait for that update
 * where the order matters.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { HistorySource } from 'editor-kit/ui/editor-context'
import { type MountedParts, sharedEngine, showPart } from 'editor-kit/ui/testing'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { captureIfValid, useRecordedEdit } from '.'

type Kind = Parameters<Parameters<HistorySource['onHistoryChange']>[0]>[0]

/** The editor's undo steps as its facade makes them: told at once, while the engine tells of them with its next update. */
class History implements HistorySource {
  private readonly listeners = new Set<(kind: Kind) => void>()
  steps = 0

  onHistoryChange(listener: (kind: Kind) => void) {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  /**
   * An arrow property, since it is handed over as `record` without its object.
   */
  step = () => {
    engine.editor.addUndoStep()
    this.steps++
    this.tell('step')
  }

  undo = () => {
    engine.editor.undo()
    this.tell('undo')
  }

  private tell(kind: Kind) {
    for (const listener of [...this.listeners]) listener(kind)
  }
}

let engine: TrelvoEngine
let history: History
let parts: MountedParts
let page: BlockId
const onRevert = vi.fn()

interface Slider {
  drag(...values: number[]): void
  slowly(value: number): () => void
  release(): void
}

/** A slider over the opacity of a block, held by its number. */
const sliders: Record<BlockId, Slider> = {}

function SliderOf({ id }: { id: BlockId }) {
  const { write, end } = useRecordedEdit(engine, {
    // Null once the block is destroyed, so that a write doesn't run and no step is made. The id in
    // the key lets a change of block be told from a change of value.
    capture: () => captureIfValid(engine, [id], () => ({ [`${id}:opacity`]: engine.block.getOpacity(id) })),
    record: history.step,
    onRevert,
  })
  sliders[id] = {
    drag: (...values) => {
      for (const value of values) write(() => engine.block.setOpacity(id, value))
    },
    slowly: (value) => {
      let finish = () => {}
      const wait = new Promise<void>((resolve) => {
        finish = resolve
      })
      // The write hands back a promise, so a release that comes before `finish` has to wait for it
      // before a step can be made.
      write(() => wait.then(() => engine.block.setOpacity(id, value)))
      return finish
    },
    release: end,
  }
  return null
}

const addBlock = () => {
  const id = engine.block.create('graphic')
  engine.block.appendChild(page, id)
  return id
}
/**
 * Keys are positions, not ids: a slider that is given another block stays mounted, and the first
 * block's gesture ends only at the next write, when the captured keys differ.
 */
const show = (...ids: BlockId[]) => parts.draw(ids.map((id, index) => <SliderOf key={index} id={id} />))
/**
 * Opacity is kept in 32 bits and reads back inexactly, 0.8 as about 0.80000001.
 */
const opacity = (id: BlockId) => Math.round(engine.block.getOpacity(id) * 100) / 100
/** The engine tells of its history with its updates. */
const nextUpdate = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => resolve())))

beforeAll(async () => {
  engine = await sharedEngine()
})

beforeEach(async () => {
  engine.scene.create()
  page = engine.block.create('page')
  engine.block.appendChild(engine.scene.get()!, page)
  engine.editor.addUndoStep()
  // The recorded edits are kept by engine and outlive a test. Once the engine has told of this
  // step they can drop their old listeners, so that the next gesture listens to the new history.
  await nextUpdate()
  history = new History()
  onRevert.mockClear()
  parts = await showPart(null, { engine, facade: { getUndoManager: () => history } })
})

test('a drag is one step, and none when it ends where it began', async () => {
  const block = addBlock()
  show(block)
  const slider = sliders[block]!
  slider.drag(0.9, 0.5, 0.2)
  await nextUpdate()
  slider.drag(0.1)
  slider.release()
  expect(history.steps).toBe(1)
  // 0.1 and 0.1000000001 round to the same 32-bit number, so this gesture ends where it began. The
  // second release below finds no gesture at all.
  slider.drag(0.7, 0.1000000001)
  slider.release()
  slider.release()
  expect(history.steps).toBe(1)
})

interface Hands {
  readonly first: BlockId
  readonly second: BlockId
}

async function dragAndUndoUnderTheHand(block: BlockId) {
  sliders[block]!.drag(0.9)
  sliders[block]!.release()
  await nextUpdate()
  sliders[block]!.drag(0.5)
  history.undo()
  await nextUpdate()
  expect(opacity(block)).toBe(1)
}

const gestures: [what: string, steps: number, act: (hands: Hands) => void | Promise<void>][] = [
  [
    'a step made elsewhere takes along what was dragged so far',
    2,
    ({ first, second }) => {
      sliders[first]!.drag(0.5)
      sliders[second]!.drag(0.5)
      // This step holds the 0.5 of both sliders, so the second one's baseline moves from 1 to 0.5.
      // Its own release then finds no change, and only going from 0.5 to 0.2 makes the second
      // step.
      sliders[first]!.release()
      sliders[second]!.release()
      sliders[second]!.drag(0.2)
      sliders[second]!.release()
    },
  ],
  [
    'after an undo under the hand, only what is dragged from there on is a step',
    1,
    async ({ first }) => {
      await dragAndUndoUnderTheHand(first)
      // The undo is told twice, at once by the history and later by the engine, yet must count
      // once.
      expect(onRevert).toHaveBeenCalledTimes(1)
      sliders[first]!.release()
    },
  ],
  [
    'a drag that goes on after an undo begins anew',
    2,
    async ({ first }) => {
      await dragAndUndoUnderTheHand(first)
      // The undo cleared the baseline, so this write takes the restored 1 as the new one, and 1 to
      // 0.3 is a step.
      sliders[first]!.drag(0.3)
      sliders[first]!.release()
    },
  ],
  [
    'a block that is deleted under the hand is no longer written, nor is a step made of it',
    0,
    ({ first }) => {
      sliders[first]!.drag(0.5)
      engine.block.destroy(first)
      sliders[first]!.drag(0.2)
      sliders[first]!.release()
    },
  ],
  [
    'a control that turns to another block leaves a step for each',
    2,
    ({ first, second }) => {
      sliders[first]!.drag(0.5)
      show(second)
      sliders[second]!.drag(0.4)
      sliders[second]!.release()
    },
  ],
  [
    'a control that goes leaves its step behind',
    1,
    ({ first }) => {
      sliders[first]!.drag(0.5)
      // Unmounting runs the hook's cleanup, which ends the gesture.
      show()
    },
  ],
  [
    'a slow write is waited for',
    1,
    async ({ first }) => {
      const finish = sliders[first]!.slowly(0.5)
      sliders[first]!.release()
      expect(history.steps).toBe(0)
      finish()
      await vi.waitFor(() => expect(opacity(first)).toBe(0.5))
      await nextUpdate()
    },
  ],
]

test.each(gestures)('%s', async (_what, steps, act) => {
  const hands = { first: addBlock(), second: addBlock() }
  // Puts the new blocks into the history, so that undoing a drag leaves them in place.
  engine.editor.addUndoStep()
  await nextUpdate()
  show(hands.first, hands.second)
  await act(hands)
  expect(history.steps).toBe(steps)
})

test('while the agent works on another block, the history holds what the person did, and undo takes it back', async () => {
  const [hand, agent] = [addBlock(), addBlock()]
  engine.editor.addUndoStep()
  await nextUpdate()
  show(hand)
  sliders[hand]!.drag(0.8)
  // The agent's step comes from the engine alone, and holds the drag so far.
  engine.block.setOpacity(agent, 0.1)
  // Goes past `history`, so the gesture learns of it only from the engine's update and handles it
  // like an undo. Its next write starts from 0.8, which is where the last undo returns to, not to
  // 1.
  engine.editor.addUndoStep()
  await nextUpdate()
  expect(onRevert).toHaveBeenCalledTimes(1)
  sliders[hand]!.drag(0.6, 0.4)
  sliders[hand]!.release()
  expect(history.steps).toBe(1)
  await nextUpdate()
  history.undo()
  expect([opacity(hand), opacity(agent)]).toEqual([0.8, 0.1])
})
