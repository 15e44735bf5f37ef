/*
 * Runs small scenarios, each against an engine of its own, on what blocks keep and pass on. They
 * cover records shared with callers, the state a block takes from its fill, errors passed in
 * through a state, and the saved text. State listeners are told in `run.update()`, so the tests
 * call it after each change they want reported separately.
 */
import type { BlockState, Keyframe } from 'editor-kit/module'
import { expect, test } from 'vitest'
import { later, startEngine } from '../testing/startEngine'

test('what callers give and get is theirs: changing it later changes no block', async () => {
  const { native, run } = await startEngine()
  const block = run.create('graphic')
  const told: number[] = []
  native.subscribeToBlockState([block], (changed) => {
    told.push(changed.size())
    changed.delete()
  })
  const state = { type: 'Pending', progress: 0 } satisfies BlockState
  // Both rounds hand over the same object. Had the block kept it, the second write would bring a
  // record that already holds 0.5, with no difference left to notice.
  for (const progress of [0, 0.5]) {
    state.progress = progress
    run.setState(block, state)
    run.update()
  }
  expect(told).toEqual([1, 1])

  const point = { time: 0, value: { type: 'Float', value: 1 } } satisfies Keyframe
  run.setKeyframes(block, 'opacity', [point], 'Absolute')
  point.value.value = 2
  const [read] = run.getKeyframes(block, 'opacity')
  // The given point now says 2 and the read one 3; a second reading still has to say 1, so neither
  // object may be the stored one.
  Object.assign(read!.value, { value: 3 })
  expect(run.getKeyframes(block, 'opacity')).toEqual([{ time: 0, value: { type: 'Float', value: 1 } }])
})

test('a block fails and recovers with its fill, and its listeners hear of both', async () => {
  const { native, run } = await startEngine()
  const block = run.create('graphic')
  const [broken, whole] = [run.createFill('image'), run.createFill('image')]
  // Set and updated before anyone subscribes, so the list below starts with the change of fill.
  run.setState(broken, { type: 'Error', error: 'Unknown' })
  run.update()
  const told: string[] = []
  native.subscribeToBlockState([block], (changed) => {
    told.push(run.getState(block).type)
    changed.delete()
  })
  // The block's own state is never written here: `readState` finds the error among its parts, and
  // falls back to Ready once the whole fill has replaced the broken one.
  for (const fill of [broken, whole]) {
    run.setFill(block, fill)
    run.update()
  }
  expect(told).toEqual(['Error', 'Ready'])
})

test('a failure that was read of one block can be set on another', async () => {
  const { run } = await startEngine()
  const block = run.create('graphic')
  // An Error's message is not enumerable, so a spread alone would lose it. The code is the same in
  // both rounds, which leaves the message as the only difference.
  const sentences = ['No such file.', 'No connection.'].map((message) => {
    run.setState(block, {
      type: 'Error',
      error: 'Unknown',
      engineError: Object.assign(new Error(message), { code: 'FILE' }),
    })
    const state = run.getState(block)
    const error = state.type === 'Error' ? state.engineError : undefined
    return [error?.id(), error?.publicMessage()]
  })
  expect(sentences).toEqual([
    ['FILE', 'No such file.'],
    ['FILE', 'No connection.'],
  ])
})

test('blocks of equal content are saved as equal texts, whatever was written first', async () => {
  const { native, run } = await startEngine()
  const contents = [
    ['a', 'b'],
    ['b', 'a'],
  ].map(async (keys) => {
    const block = run.create('group')
    for (const key of keys) run.setMetadata(block, key, 'x')
    for (const key of keys) run.setScopeEnabled(block, key === 'a' ? 'layer/move' : 'layer/crop', true)
    run.setPlaceholderEnabled(block, true)
    const text = await later<string>((done) => native.saveBlocksToString([block], done, []))
    // `JSON.stringify` keeps the order of keys, so the comparison also fails if metadata or scopes
    // come out in the order of writing.
    return JSON.stringify(JSON.parse(atob(text.slice(4))).designElements.designElements)
  })
  const [first, second] = await Promise.all(contents)
  expect(first).toBe(second)
})
