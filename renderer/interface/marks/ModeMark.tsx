import { FastForwardIcon } from '@phosphor-icons/react/dist/csr/FastForward'
import { HandPalmIcon } from '@phosphor-icons/react/dist/csr/HandPalm'
import type { DesignMode } from 'renderer/bridge'

/** A raised hand where the agent stops for the person, else one that runs ahead. */
export function ModeMark({ mode, size }: { readonly mode: DesignMode; readonly size: number }) {
  const Mark = mode === 'manual' ? HandPalmIcon : FastForwardIcon
  return <Mark className="mode-mark" data-mode={mode} size={size} />
}
