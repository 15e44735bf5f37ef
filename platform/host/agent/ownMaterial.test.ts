/*
 * Checks what becomes of files that a person sends along: clips and a recording are cut into a
 * film, and a picture to edit opens a tab beside the existing design. `studio` starts a host and
 * one design, and its `send` attaches files, sends the message and waits for the finished turn.
 * Files must be written to `filesFolder` before `send` names them.
 */
import { copyFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { waveFile } from 'platform/gateway'
import { expect, test } from 'vitest'
import { contentsOf, openScene, pagesIn } from '../design/scene/OpenScene'
import { TestWindow } from '../testing/TestWindow'
import { startTestHost, testFolder } from '../testing/testHost'

const modelKey = 'claude:sonnet'
const samples = join(import.meta.dirname, '../../engine-module/media/samples')

/** A design from a message with these files, and from another one about it. */
async function studio() {
  const filesFolder = await testFolder()
  const window = await TestWindow.open(await startTestHost({ filesFolder }))
  await window.invoke('connect', { provider: 'claude', action: 'reopen' })
  await window.until(({ providers }) => providers.models.length > 0)
  const { id } = await window.invoke('create', { title: 'Film' })
  const send = async (text: string, intent: 'reference' | 'edit', ...names: readonly string[]) => {
    const paths = names.map((name) => join(filesFolder, name))
    for (const path of paths) await window.invoke('attachments', { id, operation: 'add', paths: [path] })
    // These are all attachments of the design, not just the ones added now, and they all go out
    // with the same intent. A second message with files would send the earlier ones again.
    const rows = await window.invoke('attachments', { id })
    const { active } = await window.invoke('snapshot')
    const attachments = rows.map((row) => ({ id: row.id, intent }))
    // The snapshot is taken anew for each message, because the turn before may have changed the
    // revision or the working tab. Without a revision it counts as 0.
    const { revision = 0, workingTabId: tabId } = active!
    await window.invoke('send', { id, tabId: tabId!, revision: revision!, text, modelKey, attachments })
    const ready = await window.until(({ active, busy }) => !busy && active?.scene && active.messages?.at(-1)?.progress)
    return ready.active!
  }
  return { filesFolder, send, window }
}

test('a film is cut from the clips and the voice that come with a message, and what is of no use is named', async () => {
  const { filesFolder, send, window } = await studio()
  for (const name of ['tone.webm', 'half.webm']) await copyFile(join(samples, name), join(filesFolder, name))
  // 22,050 × 3 samples at 22,050 a second are three seconds of silence, the length that the page
  // and its audio are measured against below.
  await writeFile(join(filesFolder, 'voice memo.wav'), waveFile(new Float32Array(22_050 * 3), 22_050))
  // Just the four bytes that a zip container starts with, so there is no table in it to use; the
  // answer has to name the file.
  await writeFile(join(filesFolder, 'plan.xlsx'), 'PK\x03\x04')
  const { messages, scene } = await send(
    'Cut a film from these for the harbour run',
    'reference',
    'tone.webm',
    'half.webm',
    'voice memo.wav',
    'plan.xlsx',
  )
  // No push may speak of a generation: the film is to come from the files alone.
  expect(window.pushes.some(({ generation }) => generation)).toBe(false)
  expect(JSON.stringify(messages!.at(-1))).toContain('plan.xlsx')
  const open = openScene(scene!)
  const [page] = pagesIn(open)
  const parts = contentsOf(open, page!)
  const clips = parts.flatMap(({ values }) => open.blocks.get(values.fill)?.values['fill/video/fileURI'] || [])
  // Two clips in all and two different ones: both files are used, and neither twice. One file used
  // two times would give [2, 1].
  expect([clips.length, new Set(clips).size]).toEqual([2, 2])
  expect(page!.values['playback/duration']).toBeCloseTo(3)
  const voice = parts.find(({ type }) => type.name === 'audio')
  expect(voice?.values['playback/duration']).toBeCloseTo(3)
})

test('a photo to edit gets a tab of its own beside the design that is there', async () => {
  const { filesFolder, send } = await studio()
  await writeFile(
    join(filesFolder, 'pier.svg'),
    '<svg xmlns="http://www.w3.org/2000/svg" width="900" height="600"><rect width="900" height="600"/></svg>',
  )
  // Sent without files, so that a design is already there when the photo comes.
  const poster = await send('A poster for the harbour run', 'reference')
  const photo = await send('Make it warmer', 'edit', 'pier.svg')
  expect(photo.tabs).toHaveLength(2)
  expect(photo).toMatchObject({ config: { setup: 'photo-editor' }, selectedTabId: photo.workingTabId })
  // The poster's tab was noted before the photo was sent, so this shows that work has moved to the
  // new tab.
  expect(photo.workingTabId).not.toBe(poster.workingTabId)
})
