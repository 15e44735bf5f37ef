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
  return { ...engine, page, text }
}

test('a stand-in is no part of the design, whatever is written to it', async () => {
  const engine = await startWithText()
  const { run, native, page, text } = engine
  const look = async () => ({
    scene: await saveScene(engine),
    picture: [...(await exportPicture(native, page))],
    blocks: run.findAll(),
  })
  const before = await look()
  run.setString(run.createStandIn(text), 'text/text', 'New words, and many of them')
  run.addUndoStep()
  run.update()
  expect(await look()).toEqual(before)
  expect(run.getString(text, 'text/text')).toBe('Old words')
})

test('it reads like its block in everything that is its own nowhere, and goes with it alone', async () => {
  const { run, page, text } = await startWithText()
  const standIn = run.createStandIn(text)
  run.setString(standIn, 'text/text', 'New')
  run.setPositionX(text, 50)
  run.setString(text, 'text/text', 'Other')
  expect([run.getPositionX(standIn), run.getString(standIn, 'text/text')]).toEqual([50, 'New'])
  run.setState(standIn, { type: 'Pending', progress: 0 })
  expect(run.getState(text)).toMatchObject({ type: 'Pending' })
  run.destroy(standIn)
  expect([run.getState(text), run.getString(text, 'text/text')]).toEqual([{ type: 'Ready' }, 'Other'])

  const ofPage = run.createStandIn(page)
  run.destroy(ofPage)
  expect([run.getChildren(page), run.isValid(run.getFill(page))]).toEqual([[text], true])
  const last = run.createStandIn(text)
  run.destroy(text)
  expect(run.isValid(last)).toBe(false)
})

test('undoing takes back what came last for the selected block: what stands in for it, or a step', async () => {
  const { run, page, text } = await startWithText()
  for (const name of ['One', 'Two']) {
    run.setName(page, name)
    run.addUndoStep()
  }
  run.createStandIn(text)
  run.select(text)
  run.undo()
  expect([run.getStandIn(text), run.getName(page)]).toEqual([null, 'Two'])
  run.createStandIn(text)
  run.setName(text, 'Title')
  run.addUndoStep()
  run.undo()
  expect([run.getStandIn(text) === null, run.getName(text)]).toEqual([false, ''])
  run.select(page)
  run.undo()
  expect([run.getStandIn(text) === null, run.getName(page)]).toEqual([false, 'One'])
  run.redo()
  run.redo()
  expect([run.getName(page), run.getName(text)]).toEqual(['Two', 'Title'])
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
  run.undo()
  expect([run.isValid(text), run.canUndo()]).toEqual([false, false])
  while (run.canRedo()) run.redo()
  expect([run.getName(text), run.getChildren(page)]).toEqual(['Title', before])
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
  run.forgetChanges([late])
  run.redo()
  expect([run.getName(text), run.getString(late, 'text/text')]).toEqual(['Title', 'Filled'])
  run.undo()
  run.undo()
  expect(run.isValid(late)).toBe(false)
  run.redo()
  expect(run.getString(late, 'text/text')).toBe('Filled')
})
