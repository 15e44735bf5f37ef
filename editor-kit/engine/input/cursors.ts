import { isInternetExplorer, isLegacyEdge } from '../loading/webView'

/** The CSS cursor for the engine's cursor type; the rotation, in radians, turns the arrows of the resize cursor. */
export function cssCursor(type: string, rotation: number): string {
  if (type === 'Resize') return resizeCursor((rotation * 180) / Math.PI + 45)
  return cursors[type] ?? 'auto'
}

const shadow =
  '<filter id="s" x="-50%" y="-50%" width="200%" height="200%"><feDropShadow dx="0" dy="1" stdDeviation=".9" flood-opacity=".35"/></filter>'

const imageCursor = (height: number, style: string, drawing: string) => {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="22" height="${height}" style="${style}">${shadow}<g filter="url(#s)">${drawing}</g></svg>`
  return `url("data:image/svg+xml,${encodeURIComponent(svg)}") 12 12, pointer`
}

/** A two-headed arrow from the bottom left to the top right: black on white, and within the picture at every turn. */
const resizeArrow =
  '<g transform="translate(1 1) scale(.91)">' +
  '<path fill="#fff" d="M10.2 3H19v8.8l-2.9-2.9-7.2 7.2 2.9 2.9H3v-8.8l2.9 2.9 7.2-7.2z"/>' +
  '<path fill="#000" d="M12.7 4H18v5.3l-1.9-1.9-8.7 8.7L9.3 18H4v-5.3l1.9 1.9 8.7-8.7z"/>' +
  '</g>'

const legacyResizeCursors: Readonly<Record<number, string>> = {
  45: 'ew-resize',
  90: 'nwse-resize',
  135: 'ns-resize',
  180: 'nesw-resize',
  225: 'ew-resize',
  270: 'nwse-resize',
  315: 'ns-resize',
  360: 'nesw-resize',
}

function resizeCursor(degrees: number): string {
  if (isInternetExplorer || isLegacyEdge) return legacyResizeCursors[Math.round(degrees)] ?? 'move'
  return imageCursor(22, `transform:rotate(${degrees}deg)`, resizeArrow)
}

/** A circular arrow: a black line on a white one. */
const rotateArc = 'M17.5 9.2a7 7 0 1 0 .6 5.6'
const rotateArrow =
  `<path fill="none" stroke="#fff" stroke-width="4.5" stroke-linecap="round" d="${rotateArc}"/>` +
  '<path fill="#fff" d="M19.9 4.1v7.5h-7.5z" stroke="#fff" stroke-width="1.8" stroke-linejoin="round"/>' +
  `<path fill="none" stroke="#000" stroke-width="2" stroke-linecap="round" d="${rotateArc}"/>` +
  '<path fill="#000" d="M19.3 5.3v5.7h-5.7z"/>'

const cursors: Readonly<Record<string, string>> = {
  Arrow: 'default',
  Move: 'move',
  MoveNotPermitted: 'auto',
  Rotate: imageCursor(25, '', rotateArrow),
  Text: 'text',
  Cell: 'cell',
}
