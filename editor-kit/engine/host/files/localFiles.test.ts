/*
 * Checks the entries on a real temporary folder, with a disk that takes only part of each write.
 * The writer has to repeat its calls until a piece is complete, and finish them though the close
 * comes right behind.
 */
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, expect, test, vi } from 'vitest'
import { type LocalFiles, localFiles } from '../localFiles'
import { fakeModule } from '../testing/fakeModule'
import { fileEntries } from './fileEntries'

const folder = mkdtempSync(join(tmpdir(), 'brisel-files-'))
afterEach(() => rmSync(folder, { recursive: true, force: true }))

/** A disk that takes three bytes at a time. */
function slowFiles({ fs, ...others }: LocalFiles): LocalFiles {
  const open = async (...given: Parameters<typeof fs.promises.open>) => {
    const file = await fs.promises.open(...given)
    // Reports at most 3 bytes written: "Summer " goes in as 3, 3 and 1, "sale" as 3 and 1.
    const write = (bytes: Uint8Array, start: number, length: number, at: number) =>
      file.write(bytes, start, Math.min(length, 3), at)
    return { write, close: () => file.close() }
  }
  return { ...others, fs: { ...fs, promises: { ...fs.promises, open } } as unknown as typeof fs }
}

test('in Node, staged files are ordinary ones, complete though closed at once', async () => {
  const { link, text } = fakeModule()
  const entries = fileEntries(link, slowFiles(localFiles!))
  // The "buffer" folder doesn't exist yet, so the writer must create it.
  const path = join(folder, 'buffer', 'staged.bin')
  const file = link.newText(`opfs://${path}`)
  for (const [offset, part] of [[0, 'Summer '] as const, [7, 'sale'] as const]) {
    const [address, length] = text(part)
    entries.importWriteOpfs(file, offset, 0, length, address)
  }
  entries.importCloseOpfsWriter(file)
  // The check for existence comes first because reading a missing file throws.
  await vi.waitFor(() => expect(existsSync(path) && readFileSync(path, 'utf8')).toBe('Summer sale'))
  expect(entries.importOpfsWriterFailed(file)).toBe(false)
})
