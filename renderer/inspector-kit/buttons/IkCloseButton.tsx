/*
 * Draws a cross button, named for screen readers, that calls onClose when clicked.
 */
import { IkIcon } from '../icons/IkIcon'

export function IkCloseButton({ onClose }: { readonly onClose: () => void }) {
  return (
    <button type="button" className="ik-button ik-close" aria-label="Close" title="Close" onClick={onClose}>
      <IkIcon name="Cross" />
    </button>
  )
}
