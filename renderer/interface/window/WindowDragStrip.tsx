import { useEffect } from 'react'
import { installWindowDrag } from './windowDrag'
import './window-drag-strip.css'

/** The upper edge by which the frameless window is held. */
export function WindowDragStrip() {
  useEffect(() => installWindowDrag(), [])
  return <div className="window-drag-strip" aria-hidden="true" />
}
