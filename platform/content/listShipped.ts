/*
 * Measures fonts and content folders on disk and sets the results into a Markdown text with three
 * tables. Each finished row travels with its size in bytes, so that the headings can add up the
 * sizes once all rows are there. sizesIn walks the folders for two of the tables, while typefaces
 * take their files from fontFiles. The caller gets the text and has to have the content files
 * finished before asking for it.
 */
import { readdir, readFile, stat } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { contentFolder, fontFiles } from './addresses'
import { installedLicence, shippedTypefaces } from './typefaces'

const { resolve } = createRequire(import.meta.url)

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
  ...['SC', 'JP', 'KR', 'Devanagari', 'Bengali', 'Tamil', 'Thai', 'Hebrew', 'Arabic'].map((language) => ({
    file: `node_modules/@fontsource-variable/noto-sans-${language.toLowerCase()}`,
    what: `Noto Sans ${language}, of which a text loads what it needs`,
    terms: 'SIL Open Font License 1.1, with the licence in the same folder',
  })),
]

/**
 * In thousands of bytes, and never below one: 300 bytes give 1 kB, as does an empty file, and 1500
 * give 2 kB.
 */
const kilobytes = (bytes: number) => `${Math.max(1, Math.round(bytes / 1000))} kB`

/** The sizes of the files in a folder, or of the one file. */
async function sizesIn(path: string): Promise<readonly number[]> {
  if ((await stat(path)).isFile()) return [(await stat(path)).size]
  // readdir gives bare names, so each is joined to its folder. The inner calls return flat lists
  // already, so one flat() is enough at any depth.
  return (await Promise.all((await readdir(path)).map((name) => sizesIn(join(path, name))))).flat()
}

const sumOf = (sizes: readonly number[]) => sizes.reduce((sum, size) => sum + size, 0)

/** A table of everything that is served, with its size and licence. */
export async function listShipped(): Promise<string> {
  const files = fontFiles()
  const fonts = await Promise.all(
    shippedTypefaces.map(async (typeface) => {
      // The slashes on both sides keep a package from matching another whose name merely begins or
      // ends the same.
      const own = files.filter(([, path]) => path.includes(`/${typeface.package}/`))
      const sizes = await Promise.all(own.map(async ([, path]) => (await stat(path)).size))
      const licence = await readFile(resolve(installedLicence(typeface)), 'utf8')
      // Only the very start of the licence counts, and the notice ends with its line or at the
      // first bracket after the optional (c). Without a match the cell stays empty.
      const [copyright = ''] = /^Copyright (?:\(c\) )?[^\n(]*/.exec(licence) ?? []
      const total = sumOf(sizes)
      return { total, row: `| ${typeface.name} | ${own.length} | ${kilobytes(total)} | ${copyright.trim()} |` }
    }),
  )
  // readdir promises no order; sorted, the table does not change from run to run by chance.
  const folders = await Promise.all(
    (await readdir(contentFolder)).toSorted().map(async (id) => {
      const sizes = await sizesIn(join(contentFolder, id))
      const total = sumOf(sizes)
      return { total, row: `| \`${id}\` | ${sizes.length} | ${kilobytes(total)} |` }
    }),
  )
  const others = await Promise.all(
    otherFonts.map(async ({ file, what, terms }) => {
      const total = sumOf(await sizesIn(fileURLToPath(new URL(`../../${file}`, import.meta.url))))
      return { total, row: `| ${what} | \`${file}\` | ${kilobytes(total)} | ${terms} |` }
    }),
  )
  // Bytes are added before rounding, so a heading can differ from its rows: two entries of 1400
  // bytes show 1 kB each, but 3 kB together.
  const sum = (entries: readonly { readonly total: number }[]) => kilobytes(sumOf(entries.map(({ total }) => total)))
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
