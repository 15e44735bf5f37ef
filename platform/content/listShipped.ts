import { readdir, readFile, stat } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { contentFolder, fontFiles } from './addresses'
import { shippedTypefaces } from './typefaces'

/** Fonts that no typeface of the library is, for the signs that those lack. */
const otherFonts = [
  {
    file: 'node_modules/twemoji-colr-font/twemoji.woff2',
    what: 'Twemoji',
    terms: 'Font: SIL Open Font License 1.1. Drawings: Copyright Twitter, Inc and other contributors, CC BY 4.0',
  },
  {
    file: 'platform/engine-module/module/trelvo.data',
    what: 'Inter, Noto Sans Hebrew, Noto Sans Arabic',
    terms: 'SIL Open Font License 1.1, with the licences in the same file',
  },
]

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
  const others = await Promise.all(
    otherFonts.map(async ({ file, what, terms }) => {
      const total = (await stat(new URL(`../../${file}`, import.meta.url))).size
      return { total, row: `| ${what} | \`${file}\` | ${kilobytes(total)} | ${terms} |` }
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

## Fonts for signs that typefaces lack, ${sum(others)}

| font | file | size | |
| --- | --- | --- | --- |
${others.map(({ row }) => row).join('\n')}

## Everything else, ${sum(folders)}

Drawn here by the scripts of this folder, and part of this project.

| folder | files | size |
| --- | --- | --- |
${folders.map(({ row }) => row).join('\n')}
`
}
