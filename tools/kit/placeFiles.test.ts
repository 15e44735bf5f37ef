/*
 * Checks placeFiles on real folders below one temporary root. Two drafts go in turn into a page
 * that has files of its own, then into places where something stands in the way.
 */
import { mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { filesBelow } from '../filesBelow'
import { placeFiles } from './placeFiles'

test('in a folder of another project the kit takes the place of its own files and of nothing else', async () => {
  const root = await mkdtemp(join(tmpdir(), 'brisel-kit-'))
  onTestFinished(() => rm(root, { recursive: true, force: true }))
  const write = async (files: Readonly<Record<string, string>>) => {
    for (const [path, text] of Object.entries(files)) {
      await mkdir(dirname(join(root, path)), { recursive: true })
      await writeFile(join(root, path), text)
    }
  }
  const page = join(root, 'page')
  await write({
    'one/editor.js': '1',
    'one/parts/old.js': '1',
    'two/editor.js': '2',
    'two/assets/font': '2',
    'page/.git/HEAD': 'mine',
    'page/assets/boat.jpg': 'mine',
  })
  await placeFiles(join(root, 'one'), page)
  // The list from the first run names `parts/old.js`, which the second draft lacks, so it goes,
  // and its emptied folder with it. `assets` holds files of both sides.
  await placeFiles(join(root, 'two'), page)
  expect(filesBelow('.', page)).toEqual(['.git/HEAD', 'assets/boat.jpg', 'assets/font', 'editor.js', 'kit-files.json'])
  expect(await readFile(join(page, 'editor.js'), 'utf8')).toBe('2')

  await write({ 'other/editor.js': 'mine', 'file/assets': 'mine', 'led-out/kit-files.json': '["../page/editor.js"]' })
  await expect(placeFiles(join(root, 'two'), join(root, 'other'))).rejects.toThrow(/editor\.js is something else/)
  // Here `assets` is a file, so looking up `assets/font` fails with another error than ENOENT,
  // which becomes this refusal.
  await expect(placeFiles(join(root, 'two'), join(root, 'file'))).rejects.toThrow('a file stands where')
  await expect(placeFiles(join(root, 'two'), join(root, 'other/editor.js'))).rejects.toThrow('a file stands where')
  await placeFiles(join(root, 'two'), join(root, 'led-out'))
  // Each file is checked before the first is written: `other` got neither `assets/font`, though
  // that path was free, nor a list.
  expect(filesBelow('.', root).filter((path) => /^(?:other|file|page)/.test(path))).toEqual([
    'file/assets',
    'other/editor.js',
    ...filesBelow('page', root),
  ])
})
