import type { ReactNode } from 'react'

interface EffectTileProps {
  readonly label: string
  readonly checked: boolean
  readonly disabled: boolean
  readonly onPick: () => void
  readonly children: ReactNode
}

/** A choice that shows what it does. */
export function EffectTile({ label, checked, disabled, onPick, children }: EffectTileProps) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: a tile shows what it does, which a radio input can't
    <button
      type="button"
      role="radio"
      className="ik-button"
      aria-checked={checked}
      aria-label={label}
      title={label}
      disabled={disabled}
      onClick={onPick}
    >
      {children}
    </button>
  )
}
