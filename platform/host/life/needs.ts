import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { isSceneText, lettersOf } from 'platform/engine-module/scene-form'
import type { Shelf, Store } from '../store/Store'

/** What a record can't do without. */
export interface Needs {
  /** Files of its own shelf, by their paths there. */
  readonly files: ReadonlySet<string>
  /** `brisel:` addresses that its scenes name. Some of them lead to other shelves. */
  readonly addresses: ReadonlySet<string>
}

const named = /\bexports\/[\da-f]{2}\/[\da-f]{10}\/[\w.-]+|\b[\da-f]{64}\.(?:preview\.png|[a-z\d]+)/g

/** The files that a record, or a scene's letters, name. Their names are those of their contents, so they stand for nothing else. */
export const filesNamed = (text: string): string[] =>
  [...text.matchAll(named)].map(([name]) => (name.startsWith('exports/') ? name : `assets/${name}`))

/** All that a record needs: what it names, and what is named by the scenes and pages among that. */
export async function needsOf(store: Store, shelf: Shelf, record: object): Promise<Needs> {
  const files = new Set(filesNamed(JSON.stringify(record)))
  const addresses = new Set<string>()
  // What a file adds to the set is reached as well.
  for (const file of files) {
    const letters = /\.(?:scene|json)$/.test(file) ? await lettersIn(join(store.shelfFolder(shelf), file)) : ''
    for (const name of filesNamed(letters)) files.add(name)
    for (const address of addressesIn(letters)) addresses.add(address)
  }
  return { files, addresses }
}

/** Without what may follow a file's own address: a colour, or the axes of a font. */
export const addressesIn = (letters: string): string[] =>
  [...letters.matchAll(/brisel:\/\/[^"\\\s?#]+/g)].map(([address]) => address)

const lettersIn = (path: string): Promise<string> => readFile(path, 'utf8').then(lettersOfText, () => '')

/** A scene, or the pages of a variant, as plain letters. What is damaged names nothing. */
export function lettersOfText(text: string): string {
  try {
    if (isSceneText(text)) return lettersOf(text)
    const pages = JSON.parse(text) as readonly { readonly scene: string }[]
    return pages.map(({ scene }) => lettersOf(scene)).join('\n')
  } catch {
    return ''
  }
}
