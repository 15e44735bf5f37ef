/*
 * Small pieces that the sections have in common: the ground for samples, a title and two buttons.
 * `sampleGround` sets `--u`, the unit that the samples multiply by their ratio, so they have to
 * stand inside an element with this style.
 */
import type { CSSProperties, ReactNode } from 'react'
import type { StyleDocument } from 'renderer/bridge'
import { IkIcon, IkIconButton } from 'renderer/inspector-kit'
import { schemeVariables } from '../../document'

// What the sections of the card of types share.

/** For samples on the scheme's ground: its colours, and the size of body text. */
export const sampleGround = (canvas: StyleDocument, scheme: string) =>
  ({ ...schemeVariables(canvas, scheme), '--u': '15px' }) as CSSProperties

export function SectionTitle({ hint, children }: { readonly hint?: string; readonly children: ReactNode }) {
  return (
    <div className="style-card-toolbar">
      <h3>
        {children} {hint && <span>{hint}</span>}
      </h3>
    </div>
  )
}

interface AddButtonProps {
  readonly text: string
  readonly disabled: boolean
  /**
   * A missing handler does not disable the button by itself, so the caller has to say so in
   * `disabled`.
   */
  readonly onClick: (() => void) | undefined
}

export const AddButton = ({ text, disabled, onClick }: AddButtonProps) => (
  <button type="button" className="style-cta-add" aria-label={text} disabled={disabled} onClick={onClick}>
    <IkIcon name="Plus" />
    {text}
  </button>
)

/**
 * Unlike `AddButton`, this one disables itself when it has no handler.
 */
export function EditButton({ label, onClick }: { readonly label: string; readonly onClick: (() => void) | undefined }) {
  return (
    <span className="ik">
      <IkIconButton label={label} disabled={!onClick} onClick={() => onClick?.()}>
        <IkIcon name="Edit" />
      </IkIconButton>
    </span>
  )
}
