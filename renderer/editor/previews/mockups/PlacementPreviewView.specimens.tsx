/*
 * Shows each preview view once, filled with drawn pages instead of real designs. `page` builds a
 * picture as an SVG data URI, `pages` assigns pictures to the views, and the export turns every
 * key of that record into one state under its label. The styles are placed beside each mockup,
 * inside a box of fixed size that serves as its size container.
 */
import { type PreviewView, previewViewLabels } from 'configurations/placements'
import type { Specimens } from 'tools/parts/Specimens'
import { mockupStyles } from './mockupStyles'
import { PlacementPreviewView } from './PlacementPreviewView'

/** A finished page: a sun over hills below its words. */
const page = (width: number, height: number, [ground, sun, far, near]: readonly string[], words = '') => {
  // The horizon from which sun and hills are measured: 1382.4 for a page 1920 high.
  const low = height * 0.72
  // Encoding is required, since the `#` of a colour would otherwise end the data URI as a
  // fragment.
  return `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><path fill="${ground}" d="M0 0h${width}v${height}H0z"/>
    <circle fill="${sun}" cx="${width * 0.62}" cy="${low - width * 0.08}" r="${width * 0.23}"/>
    <path fill="${far}" d="M0 ${low}q${width / 4} ${-width / 5} ${width / 2} 0t${width / 2} 0V${height}H0z"/>
    <path fill="${near}" d="M0 ${low + width * 0.12}q${width / 3} ${width / 9} ${width} ${-width / 12}V${height}H0z"/>
    <g fill="${near}" font-family="Georgia, serif" font-size="${width * 0.15}">${words
      .split('/')
      .map((line, index) => `<text x="${width * 0.08}" y="${height * 0.2 + width * 0.16 * index}">${line}</text>`)
      .join('')}</g></svg>`,
  )}`
}

/**
 * Colours in the order that `page` destructures: ground, sun, far hill, near hill. The last one
 * also colours the words.
 */
const dawn = ['#ffe3c9', '#f0643c', '#c96f5b', '#43243d']
const noon = ['#d8ecec', '#f7c548', '#5c9a8f', '#173f45']
const dusk = ['#2b2a55', '#f08a5d', '#6a4c93', '#f9ede0']

const story = [page(1080, 1920, dawn, 'Up with/the sun')]
const posts = [page(1080, 1350, dawn, 'Up with/the sun'), page(1080, 1350, noon, 'Out/all day'), page(1080, 1350, dusk)]
const icon = [page(1024, 1024, dawn)]
/**
 * Typed as a full record, so a view added to `PreviewView` does not compile until it has pages
 * here.
 */
const pages: Readonly<Record<PreviewView, readonly string[]>> = {
  story,
  reels: story,
  tiktok: story,
  feed: posts,
  grid: posts,
  home: icon,
  dock: icon,
  store: icon,
}
const views = Object.keys(pages) as PreviewView[]

export default {
  part: 'Places of pages',
  states: Object.fromEntries(
    views.map((view) => [
      previewViewLabels[view],
      <div key={view} style={{ containerType: 'size', width: 316, height: 664 }}>
        <style>{mockupStyles}</style>
        <PlacementPreviewView view={view} pages={pages[view]} current={0} name="Daybreak" />
      </div>,
    ]),
  ),
} satisfies Specimens
