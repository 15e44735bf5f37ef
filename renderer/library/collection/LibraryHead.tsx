import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus'
import { type ReactNode, useEffect } from 'react'
import { announce } from 'renderer/interface'

interface Properties {
  readonly title: string
  readonly create?: { readonly label: string; readonly onCreate: () => void }
  /** Search, sort menu and view switch. */
  readonly children?: ReactNode
}

export function LibraryHead({ title, create, children }: Properties) {
  // The focus stays where the person came from.
  useEffect(() => announce(title), [title])
  return (
    <header className="library-head">
      <h1>{title}</h1>
      {create && (
        <button type="button" className="library-create button" onClick={create.onCreate}>
          <PlusIcon size={14} weight="bold" />
          <span>{create.label}</span>
        </button>
      )}
      {children && <div className="library-actions">{children}</div>}
    </header>
  )
}
