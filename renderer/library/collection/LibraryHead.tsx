import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus'
import { type ReactNode, type RefObject, useEffect } from 'react'
import { announce } from 'renderer/interface'

interface Properties {
  readonly title: string
  /** For whoever has the keyboard nowhere. */
  readonly heading?: RefObject<HTMLHeadingElement | null>
  readonly create?: { readonly label: string; readonly onCreate: () => void }
  /** Search, sort menu and view switch. */
  readonly children?: ReactNode
}

export function LibraryHead({ title, heading, create, children }: Properties) {
  // The focus stays where the person came from.
  useEffect(() => announce(title), [title])
  return (
    <header className="library-head">
      <h1 ref={heading} tabIndex={-1}>
        {title}
      </h1>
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
