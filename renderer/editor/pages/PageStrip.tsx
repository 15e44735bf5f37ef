/*
 * Wraps the filmstrip with a button that folds it, and tells the panel's frame which height to
 * take.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown'
import { CaretUpIcon } from '@phosphor-icons/react/dist/csr/CaretUp'
import { useState } from 'react'
import { createPortal } from 'react-dom'
import { Filmstrip, type FilmstripProperties } from './Filmstrip'
import { usePanelFrame } from './usePanelFrame'

/** The filmstrip in the panel below the canvas, which can be folded away. */
export function PageStrip(properties: FilmstripProperties) {
  const [isCollapsed, setCollapsed] = useState(false)
  // The frame takes 182 when open and 50 when folded. The button is drawn into the frame, not into
  // the div below: that one is hidden when folded, and the button to unfold it would vanish with
  // it.
  const [place, frame] = usePanelFrame(isCollapsed ? 50 : 182, isCollapsed)
  return (
    <div ref={place} hidden={isCollapsed}>
      {frame &&
        createPortal(
          <button
            type="button"
            className="brisel-panel-toggle"
            aria-label={isCollapsed ? 'Expand pages' : 'Collapse pages'}
            aria-expanded={!isCollapsed}
            onClick={() => setCollapsed(!isCollapsed)}
          >
            {isCollapsed ? <CaretUpIcon size={16} /> : <CaretDownIcon size={16} />}
          </button>,
          frame,
        )}
      <Filmstrip {...properties} />
    </div>
  )
}
