import { classNames } from 'basics/react'
import type { ReactNode, Ref } from 'react'
import { IkCloseButton } from 'renderer/inspector-kit'
import './inspector.css'

interface StyleInspectorPanelProps {
  readonly kind: string
  readonly title: string
  readonly onDone: () => void
  readonly children: ReactNode
}

/** The plain frame of an inspector. */
export function StyleInspectorPanel({ kind, title, onDone, children }: StyleInspectorPanelProps) {
  return (
    <section className="style-inspector-panel" aria-label={`${kind}: ${title}`}>
      <header className="style-inspector-head">
        <div>
          <small>{kind}</small>
          <h2>{title}</h2>
        </div>
        <div className="ik">
          <IkCloseButton onClose={onDone} />
        </div>
      </header>
      {children}
    </section>
  )
}

interface KitInspectorProps {
  readonly label: string
  readonly className?: string
  readonly error?: string | null
  /** Of the views of details that may take the content's place. */
  readonly root?: Ref<HTMLElement>
  readonly children: ReactNode
}

/** The frame of inspectors that are made of the inspector kit. They bring a header of their own. */
export function KitInspector({ label, className, error, root, children }: KitInspectorProps) {
  const classes = classNames('style-inspector-panel', 'style-text-inspector', className, 'ik')
  return (
    <section className={classes} aria-label={label} ref={root}>
      {children}
      {error && (
        <p className="style-inspector-error" role="alert">
          {error}
        </p>
      )}
    </section>
  )
}
