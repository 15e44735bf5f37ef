import { useState } from 'react'
import type { SortKey } from 'renderer/rules'
import { readStored, writeStored } from '../stored'

const sortStorageKey = (list: string) => `brisel.listSort.${list}`

type SortKeys<Key extends SortKey> = readonly [usual: Key, ...Key[]]

/** The key that a list was last sorted by, else its default, which is the first it allows. */
const readListSort = <Key extends SortKey>(list: string, allowed: SortKeys<Key>): Key => {
  const stored = readStored(sortStorageKey(list))
  return allowed.find((key) => key === stored) ?? allowed[0]
}

export function useListSort<Key extends SortKey>(
  list: string,
  allowed: SortKeys<Key>,
): readonly [Key, (key: Key) => void] {
  const [key, setKey] = useState(() => readListSort(list, allowed))
  return [
    key,
    (next) => {
      setKey(next)
      writeStored(sortStorageKey(list), next)
    },
  ]
}

export type LibraryView = 'tiles' | 'list'

const viewStorageKey = 'brisel.libraryView'

const readLibraryView = (): LibraryView => (readStored(viewStorageKey) === 'list' ? 'list' : 'tiles')

/** One choice for all collections that offer it. */
export function useLibraryView(): readonly [LibraryView, (view: LibraryView) => void] {
  const [view, setView] = useState(readLibraryView)
  return [
    view,
    (next) => {
      setView(next)
      writeStored(viewStorageKey, next)
    },
  ]
}
