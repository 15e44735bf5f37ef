import { readdir, readFile, stat } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { contentFolder, fontFiles } from './addresses'
import { shippedTypefaces } from './typefaces'

const kilobytes = (bytes: number) => `${Math.max(1, Math.round(bytes / 1000))} kB`

/** A table of everything that is served, with its size and licence. */
export async function listShipped(): Promise<string> {
  const files = fontFiles()
  const fonts = await Promise.all(
    shippedTypefaces.map(async (typeface) => {
      const own = files.filter(([, path]) => path.includes(`/${typeface.package}/`))
      const sizes = await Promise.all(own.map(async ([, path]) => (await stat(path)).size))
      const licence = await readFile(join(dirname(own[0]![1]), '../LICENSE'), 'utf8')
      const [copyright = ''] = /^Copyright [^\n(]*/.exec(licence) ?? []
      const total = sizes.reduce((sum, size) => sum + size, 0)
      return { total, row: `| ${typeface.name} | ${own.length} | ${kilobytes(total)} | ${copyright.trim()} |` }
    }),
  )
  const folders = await Promise.all(
    (await readdir(contentFolder)).toSorted().map(async (id) => {
      const names = await readdir(join(contentFolder, id), { recursive: true, withFileTypes: true })
      const paths = names.filter((entry) => entry.isFile()).map((entry) => join(entry.parentPath, entry.name))
      const sizes = await Promise.all(paths.map(async (path) => (await stat(path)).size))
      const total = sizes.reduce((sum, size) => sum + size, 0)
      return { total, row: `| \`${id}\` | ${paths.length} | ${kilobytes(total)} |` }
    }),
  )
  const sum = (entries: readonly { readonly total: number }[]) =>
    kilobytes(entries.reduce((total, entry) => total + entry.total, 0))
  return `# What the editor's content consists of

Written by \`make.ts\`.

## Typefaces, ${sum(fonts)}

All are under the SIL Open Font License 1.1. Their files stay in their packages, and their licences are served beside them.

| typeface | files | size | |
| --- | --- | --- | --- |
${fonts.map(({ row }) => row).join('\n')}

## Everything else, ${sum(folders)}

Drawn here by the scripts of this folder, and part of this project.

| folder | files | size |
| --- | --- | --- |
${folders.map(({ row }) => row).join('\n')}
`
}
