import { createRequire } from 'node:module'
import { join } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import { fontFileName, installedFont, shippedTypefaces, typefaceSource } from './typefaces'

export const contentFolder = fileURLToPath(new URL('assets', import.meta.url))

const { resolve } = createRequire(import.meta.url)

/** Fonts stay in their packages: the name that they are served under, and where they lie. */
export const fontFiles = (): readonly (readonly [name: string, path: string])[] =>
  shippedTypefaces.flatMap((typeface) => [
    ...new Map(typeface.files.map((file) => [fontFileName(typeface, file), resolve(installedFont(typeface, file))])),
  ])

/** The file in the checkout that an address of the content means. */
export function fileBehind(uri: string): string | undefined {
  const [, path] = /^\{\{base_url\}\}\/(.*)$/.exec(uri) ?? []
  if (path === undefined) return undefined
  const font = fontFiles().find(([name]) => path === `${typefaceSource}/fonts/${name}`)
  return pathToFileURL(font?.[1] ?? join(contentFolder, path)).href
}
