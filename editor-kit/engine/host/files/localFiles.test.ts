import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, expect, test, vi } from 'vitest'
import { localFiles } from '../localFiles'
import { fakeModule } from '../testing/fakeModule'
import { fileEntries } from './fileEntries'

const folder = mkdtempSync(join(tmpdir(), 'brisel-files-'))
afterEach(() => rmSync(folder, { recursive: true, force: true }))

test('in Node, staged files are ordinary ones, complete though closed at once', async () => {
  const { link, text } = fakeModule()
  const entries = fileEntries(link, localFiles)
  const path = join(folder, 'buffer', 'staged.bin')
  const file = link.newText(`opfs://${path}`)
  for (const [offset, part] of [[0, 'Summer '] as const, [7, 'sale'] as const]) {
    const [address, length] = text(part)
    entries.importWriteOpfs(file, offset, 0, length, address)
  }
  entries.importCloseOpfsWriter(file)
  await vi.waitFor(() => expect(existsSync(path) && readFileSync(path, 'utf8')).toBe('Summer sale'))
  expect(entries.importOpfsWriterFailed(file)).toBe(false)
})
