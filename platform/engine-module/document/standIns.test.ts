import type { BlockId } from 'editor-kit/module'
import { expect, test } from 'vitest'
import { exportPicture, saveScene, startEngine } from '../testing'

async function startWithText() {
  const engine = await startEngine()
  const { run } = engine
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  const text = run.create('text')
  run.appendChild(page, text)
  run.setString(text, 'text/text', 'Old words')
  run.addUndoStep()
  const standFor = (id: BlockId, ofStep = false) => {
    run.createStandIns([id], ofStep)
    return run.getStandIn(id)!
  }
  return { ...engine, page, text, standFor }
}

test('a stand-in is no part of the design, whatever is written to it', async () => {
  const engine = await startWithText()
  const { run, native, page, text, standFor } = engine
  const look = async () => ({
    scene: await saveScene(engine),
    picture: [...(await exportPicture(native, page))],
    blocks: run.findAll(),
  })
  const before = await look()
  run.setString(standFor(text), 'text/text', 'New words, and many of them')
  run.addUndoStep()
  run.update()
  expect(await look()).toEqual(before)
  expect(run.getString(text, 'text/text')).toBe('Old words')
})

test('it reads like its block in everything that is its own nowhere, and goes with it alone', async () => {
  const { run, page, text, standFor } = await startWithText()
  const standIn = standFor(text)
  run.setString(standIn, 'text/text', 'New')
  run.setPositionX(text, 50)
  run.setString(text, 'text/text', 'Other')
  expect([run.getPositionX(standIn), run.getString(standIn, 'text/text')]).toEqual([50, 'New'])
  run.setState(standIn, { type: 'Pending', progress: 0 })
  expect(run.getState(text)).toMatchObject({ type: 'Pending' })
  run.destroy(standIn)
  expect([run.getState(text), run.getString(text, 'text/text')]).toEqual([{ type: 'Ready' }, 'Other'])

  // This one reads the page's children and has a fill of its own; neither the text nor the page's
  // fill may be removed with it.
  const ofPage = standFor(page)
  run.destroy(ofPage)
  expect([run.getChildren(page), run.isValid(run.getFill(page))]).toEqual([[text], true])
})

test('what waits is undone and done again in its turn, whatever is selected', async () => {
  const { run, page, text, standFor } = await startWithText()
  const look = () => [run.getStandIn(text) !== null, run.getName(page)]
  const name = (given: string) => {
    run.setName(page, given)
    run.addUndoStep()
  }
  const undoAll = (count: number) =>
    Array.from({ length: count }, () => {
      run.undo()
      return look()
    })
  name('One')
  const standIn = standFor(text)
  run.setState(standIn, { type: 'Pending', progress: 0 })
  name('Two')
  run.setState(standIn, { type: 'Ready' })
  name('Three')
  expect(undoAll(3)).toEqual([
    [true, 'Two'],
    [false, 'Two'],
    [false, 'One'],
  ])
  for (const expected of [
    [false, 'Two'],
    [true, 'Two'],
    [true, 'Three'],
  ]) {
    run.redo()
    expect(look()).toEqual(expected)
  }
  expect(run.getStandIn(text)).toBe(standIn)

  undoAll(2)
  name('Other')
  expect([run.isValid(standIn), run.canRedo()]).toEqual([false, false])
})

test('it goes and comes with its block, and what comes to a deleted one is undone in its turn', async () => {
  const { run, text, standFor } = await startWithText()
  const standIn = standFor(text)
  run.setState(standIn, { type: 'Pending', progress: 0 })
  run.destroy(text)
  run.addUndoStep()
  run.setString(standIn, 'text/text', 'New')
  run.setState(standIn, { type: 'Ready' })
  run.undo()
  expect([run.isValid(text), run.getStandIn(text), run.getString(standIn, 'text/text')]).toEqual([true, standIn, 'New'])
  run.undo()
  expect([run.isValid(text), run.getStandIn(text)]).toEqual([true, null])
})

test('one of a new block is undone and done again with that alone, also while it is pending', async () => {
  const { run, text, standFor } = await startWithText()
  const copy = run.duplicate(text, true)
  run.addUndoStep()
  const standIn = standFor(copy, true)
  run.setState(standIn, { type: 'Pending', progress: 0 })
  run.undo()
  expect(run.isValid(copy)).toBe(false)
  run.setState(standIn, { type: 'Ready' })
  run.redo()
  expect([run.isValid(copy), run.getStandIn(copy), run.canRedo()]).toEqual([true, standIn, false])
})

test('of a block that history forgets nothing comes back, and no step that was about it alone', async () => {
  const { run, page, text } = await startWithText()
  const before = run.getChildren(page)
  const place = run.create('graphic')
  run.setFill(place, run.createFill('image'))
  run.appendChild(page, place)
  run.addUndoStep()
  run.setName(text, 'Title')
  run.addUndoStep()
  run.undo()
  run.forgetBlocks([place])
  expect([run.getChildren(page), run.findByType('fill/image')]).toEqual([before, []])
  run.redo()
  expect([run.getName(text), run.getChildren(page)]).toEqual(['Title', before])
  run.undo()
  // Two undos are enough: the step that added the graphic went with it, so after the name comes
  // the step that built the page.
  run.undo()
  expect([run.isValid(text), run.canUndo()]).toEqual([false, false])
  while (run.canRedo()) run.redo()
  expect([run.getName(text), run.getChildren(page)]).toEqual(['Title', before])
})

test('a page that is undone comes back without what history has forgotten on it', async () => {
  const { run, page, text } = await startWithText()
  const copy = run.duplicate(page, true)
  run.addUndoStep()
  const [copied] = run.getChildren(copy) as [BlockId]
  run.undo()
  run.forgetBlocks([copied])
  // The undone step must have lost the child too, or it would return with the page.
  run.redo()
  expect([run.getChildren(copy), run.getChildren(page)]).toEqual([[], [text]])
})

test('a change that history forgets is undone only with its block', async () => {
  const { run, page, text } = await startWithText()
  const late = run.create('text')
  run.appendChild(page, late)
  run.addUndoStep()
  run.setName(text, 'Title')
  run.addUndoStep()
  run.undo()
  run.setString(late, 'text/text', 'Filled')
  // Redoing drops open changes, so without this the text 'Filled' would be lost.
  run.forgetChanges([late])
  run.redo()
  expect([run.getName(text), run.getString(late, 'text/text')]).toEqual(['Title', 'Filled'])
  run.undo()
  run.undo()
  expect(run.isValid(late)).toBe(false)
  run.redo()
  // No step was made for this text, yet it returns with its block.
  expect(run.getString(late, 'text/text')).toBe('Filled')
})
