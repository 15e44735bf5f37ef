/*
 * Holds the text of the library's search field and passes it on as the library's query. Typing
 * changes the text at once but the query only through a debounce, while emptying the field, the
 * clear button and Enter go through commit, which sets both without delay. The query lives in the
 * library's context, so a field that is mounted anew can take it up again.
 */
import { classNames } from 'basics/react'
import {
  Button,
  Icon,
  isFocusInside,
  PlainInput,
  useAcceleratingDebounce,
  useKeyboardShortcuts,
} from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useRef, useState } from 'react'
import { useAssetLibrary } from '../AssetLibraryContext'
import styles from './AssetLibrarySearch.module.css'

interface AssetLibrarySearchProps {
  readonly placeholder?: string
  readonly defaultValue?: string
  readonly className?: string
}

/** Searches once the person pauses, or at once when they press Enter. */
export function AssetLibrarySearch(props: AssetLibrarySearchProps) {
  const { name, showSearch } = useAssetLibrary()
  // Another library name or default value makes a new key, which mounts a fresh field and so gives
  // the default its turn again.
  return showSearch ? <SearchField key={`${name} ${props.defaultValue}`} {...props} /> : null
}

function SearchField({ placeholder, defaultValue = '', className }: AssetLibrarySearchProps) {
  const { query, setQuery } = useAssetLibrary()
  const t = useTranslate()
  // A query already in the context wins over the default.
  const [text, setText] = useState(query || defaultValue)
  const { debounce, clear, isReady } = useAcceleratingDebounce()
  const field = useRef<HTMLInputElement>(null)

  const type = (next: string) => {
    setText(next)
    if (next) debounce(() => setQuery(next))
    else commit('')
  }
  const commit = (next: string) => {
    // Drops the debounced call first, or it could set an older text as the query afterwards.
    clear()
    setText(next)
    setQuery(next)
  }
  useKeyboardShortcuts({
    keys: 'Enter',
    description: 'Submit the asset library search query immediately, bypassing the input-debounce',
    // Enter pressed outside the field is not taken for a search.
    when: () => isFocusInside(field),
    run: () => {
      if (!isReady()) commit(text)
    },
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: a search has its first words once; who empties it wants all.
  useEffect(() => {
    if (!query && defaultValue) setQuery(defaultValue)
  }, [])

  return (
    <div className={classNames(styles.block, className)}>
      <span className={styles.icon}>
        <Icon icon="@zelvan/Search" />
      </span>
      <PlainInput
        ref={field}
        value={text}
        showValueWhileFocused
        placeholder={placeholder}
        aria-label={t('common.search')}
        data-cy="librarySearch"
        autoComplete="off"
        className={styles.input}
        onChange={({ target }) => type(target.value)}
      />
      <Button
        variant="plain"
        name="clear-search"
        icon="@zelvan/Cross"
        aria-label={t('component.library.clearSearch')}
        isDisabled={!text}
        className={classNames(styles.clear, !text && styles.hidden)}
        onClick={() => {
          commit('')
          // The button greys out, and whoever clears a search types the next one.
          field.current?.focus()
        }}
      />
    </div>
  )
}
