/*
 * Measures how saving, loading, undoing and selecting grow with a scene, and what engines leave
 * behind after they are deleted. Most figures set a large case against a small one or against
 * plain JSON work, so they say little about absolute speed. Scenes are built before the timing,
 * and the functions that are timed leave them ready for the next run.
 */
import { loadScene, saveScene, startEngine, type TestEngine } from 'platform/engine-module/testing'
import type { Figure } from 'tools/bench'
import { fastest } from './measuring/least'

/** Large scenes are saved after every edit and undone step by step, and every export starts an engine of its own. */
export default async function measure(): Promise<Figure[]> {
  // The large engine gets 100 pages of 50 blocks, the small one a single page. Loading goes into
  // the third, so the large scene stays in place for the saves and undo steps.
  const [large, small, other] = [await startEngine(), await startEngine(), await startEngine()]
  buildScene(large, 100)
  buildScene(small, 1)
  const text = await saveScene(large)
  // The first four characters aren't part of the base64 text and have to go before decoding. The
  // JSON below is then the saved scene's own.
  const json = Buffer.from(text.slice(4), 'base64').toString()
  const [plain, save, load] = await fastest(
    [() => JSON.stringify(JSON.parse(json)), () => saveScene(large), () => loadScene(other, text)],
    15,
  )
  const [few, many] = await fastest([undoStep(small), undoStep(large)], 100)
  // The second run selects four times as many texts, so its time is divided by 4 further down.
  // With 2 ms for 100 and 12 ms for 400, the ratio is 1.5.
  const [some, all] = await fastest([await selectTexts(100), await selectTexts(400)], 5)
  return [
    { name: 'Saving and loading 5,000 blocks, to the JSON work on their text', ratio: (save + load) / plain, limit: 6 },
    { name: 'Characters of a saved block, to a thousand', ratio: text.length / 5000 / 1000, limit: 1 },
    { name: 'An undo step among 5,000 blocks, to one among 50', ratio: many / few, limit: 3 },
    { name: 'Selecting each of 400 texts, to each of 100', ratio: all / 4 / some, limit: 2 },
    ...(await manyEngines()),
  ]
}

function buildScene({ run }: TestEngine, pages: number): void {
  const scene = run.createScene('VerticalStack')
  for (let number = 0; number < pages; number++) {
    const page = run.create('page')
    run.appendChild(scene, page)
    for (let index = 0; index < 50; index++) {
      const block = run.create('graphic')
      const fill = run.createFill('color')
      run.setShape(block, run.createShape('rect'))
      run.setFill(block, fill)
      run.setColorRGBA(fill, 'fill/color/value', index / 50, 0.3, 0.7, 1)
      run.setName(block, `Block ${index}`)
      run.appendChild(page, block)
      run.setPositionX(block, index * 12.5)
      run.setPositionY(block, index * 7.25)
    }
  }
  // Closes the building with a step of its own, so that an undo in undoStep takes back one move
  // and not the scene.
  run.addUndoStep()
}

function undoStep({ run }: TestEngine): () => void {
  const [block] = run.findByType('graphic') as [number]
  let place = 0
  return () => {
    // A new position in each run gives every step a real change. The redo leaves that position in
    // place, and the next run moves on from there.
    run.setPositionX(block, ++place)
    run.addUndoStep()
    run.undo()
    run.redo()
  }
}

/** One after the other, as the editor does when all are to be selected. */
async function selectTexts(count: number): Promise<() => void> {
  const { run } = await startEngine()
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  const texts = Array.from({ length: count }, () => run.create('text'))
  for (const text of texts) run.appendChild(page, text)
  return () => {
    // Selects all texts, then deselects them, with an update after each pass. Every run thus ends
    // with nothing selected and the next finds the same start.
    for (const isSelected of [true, false]) {
      for (const text of texts) run.setSelected(text, isSelected)
      run.update()
    }
  }
}

/** What is left of engines that are gone. */
async function manyEngines(): Promise<Figure[]> {
  let undeleted = 0
  let first = 0
  for (let count = 1; count <= 80; count++) {
    const engine = await startEngine()
    buildScene(engine, 1)
    engine.run.update()
    // Has to be asked before the engine is deleted in the next line. The counts of all 80 engines
    // are added up, and the limit of 0 allows none.
    undeleted += Object.keys(engine.undeleted()).length
    engine.native.delete()
    // The heap after 20 engines is the base, so what is loaded or cached once by then doesn't look
    // like growth.
    if (count === 20) first = await heapUsed()
  }
  return [
    { name: 'Heap after 80 engines, to that after 20', ratio: (await heapUsed()) / first, limit: 1.03 },
    { name: 'Answers that 80 engines left undeleted', ratio: undeleted, limit: 0 },
  ]
}

/** With the collector at hand by its own flag, else as it is. */
async function heapUsed(): Promise<number> {
  // The short wait lets callbacks that are already due run, so that what they hold can be
  // collected.
  await new Promise((resolve) => setTimeout(resolve, 10))
  const { setFlagsFromString } = await import('node:v8')
  const { runInNewContext } = await import('node:vm')
  setFlagsFromString('--expose-gc')
  // A flag set while Node runs adds gc only to contexts made afterwards, so it is fetched from a
  // new one.
  runInNewContext('gc')()
  return process.memoryUsage().heapUsed
}
