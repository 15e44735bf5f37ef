/*
 * Exports designs through a test window, from a saved scene to the file or the refusal. Each test
 * creates a design, composes a scene from a plan, saves it into the working tab and then asks for
 * an export. The save has to come first, since an export from a tab without a scene is refused.
 */
import { basename } from 'node:path'
import { configForSetup } from 'configurations'
import { builtInFont } from 'platform/engine-module/scene-form'
import { expect, test } from 'vitest'
import { composePages } from '../design/composePages'
import { planFromMessage } from '../design/plan/planFromMessage'
import { withBleed } from '../design/scene/bleed'
import { writeScene } from '../design/scene/writeScene'
import { openTestWindow } from '../testing/testHost'

test('an editable archive takes nobody’s place, and opens as the same design', async () => {
  const window = await openTestWindow()
  // The colon and slash can't stay in the file name, which becomes "Spring a b", while design.json
  // keeps the title as typed.
  const { id, workingTabId } = await window.invoke('create', { title: 'Spring: a/b' })
  const tab = { id, tabId: workingTabId! }
  const exported = () => window.invoke('export', { ...tab, format: 'zelvan', page: 0 })
  await expect(exported()).rejects.toThrow('There is no design in this tab yet.')

  const plan = planFromMessage('Presentation about tea')
  const scene = writeScene(composePages(plan), plan, { pictures: [], fileOf: () => '', fontOf: () => builtInFont })
  const config = configForSetup('slide-deck')
  await window.invoke('save', { ...tab, revision: 0, format: 'brisel-playground', version: 1, config, scene })
  // The exports run one after the other, so the second finds the first name taken and gets "-2".
  const paths = [await exported(), await exported()]
  expect(paths.map((path) => basename(path!))).toEqual(['Spring a b.zelvan', 'Spring a b-2.zelvan'])

  // Opening the second file shows where the title comes from: taken from the file name, it would
  // be "Spring a b-2".
  await window.invoke('openDroppedFiles', { paths: [paths[1]!] })
  // The opened file becomes a design with its own id beside the first one.
  const copy = window.snapshot.documents.find((design) => design.id !== id)!
  expect(await window.invoke('open', { id: copy.id })).toMatchObject({ title: 'Spring: a/b', config, scene })
})

test('a design whose pictures are gone is not exported with holes in it', async () => {
  const window = await openTestWindow()
  const { id, workingTabId } = await window.invoke('create', { title: 'Jazz' })
  const tab = { id, tabId: workingTabId! }
  const plan = planFromMessage('Poster for a jazz night')
  // The name has the form of a kept picture, 64 hex digits and an ending, but no such file was
  // ever stored. The save goes through all the same, and only the export fails.
  const files = { pictures: [`${'a'.repeat(64)}.png`], fileOf: () => '', fontOf: () => builtInFont }
  const scene = writeScene(composePages(plan), plan, files)
  const config = configForSetup('vertical-stack')
  await window.invoke('save', { ...tab, revision: 0, format: 'brisel-playground', version: 1, config, scene })
  await expect(window.invoke('export', { ...tab, format: 'pdfx4', page: 0 })).rejects.toThrow('would have holes')
})

test('whoever wants print marks beside a bleed is told that a press file has none, and gets no file without them', async () => {
  const window = await openTestWindow()
  const { id, workingTabId } = await window.invoke('create', { title: 'Jazz' })
  const tab = { id, tabId: workingTabId! }
  const plan = planFromMessage('Poster for a jazz night')
  const files = { pictures: [], fileOf: () => '', fontOf: () => builtInFont }
  // The bleed has to be in the saved scene, because the refusal is about marks together with a
  // bleed.
  const scene = withBleed(writeScene(composePages(plan), plan, files))
  const config = configForSetup('vertical-stack')
  await window.invoke('save', { ...tab, revision: 0, format: 'brisel-playground', version: 1, config, scene })
  const marks = { exportPdfWithCropMarks: true }
  // A rejection gives no path, so the caller can't mistake a file without marks for the one asked
  // for.
  await expect(window.invoke('export', { ...tab, format: 'pdfx4', page: 0, marks })).rejects.toThrow(
    'Switch the print marks off',
  )
})
