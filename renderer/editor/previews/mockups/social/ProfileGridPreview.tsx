/*
 * Shows up to three pages as the newest posts in a profile's grid on a phone. The rest of the
 * twelve cells are filled with muted gradients, so the grid is full however few pages there are.
 * The name, the figures and the bio are fixed samples.
 */
import { PreviewGlyph } from '../../placement-icons'
import { previewAccountHandle, previewAccountName } from '../sampleAccount'
import { PagePicture } from '../stage/PagePicture'
import { PhoneFrame } from '../stage/PhoneFrame'
import { AppTabBar } from './AppTabBar'
import { Avatar } from './Avatar'

interface Properties {
  readonly pages: readonly (string | undefined)[]
}

/**
 * Pages and neighbours together. It must not be less than the number of own cells, or the length
 * of the neighbours' array would become negative.
 */
const cells = 12
/**
 * Pages after the third are not shown.
 */
const ownCells = 3

/** What stands around the pages: muted, so that they are what one sees. */
const gridNeighbourFills = [
  'linear-gradient(160deg, #b89a85, #8e705d)',
  'linear-gradient(200deg, #8fa0b5, #66788f)',
  'linear-gradient(140deg, #e2d3b8, #c9b48f)',
  'linear-gradient(180deg, #a9b8a1, #7f9179)',
  'linear-gradient(150deg, #d9b3b0, #b98a88)',
  'linear-gradient(210deg, #bdb8c9, #9690a6)',
]

/**
 * The second text of each pair is also its React key, so the labels must differ.
 */
const stats = [
  ['86', 'posts'],
  ['12.4K', 'followers'],
  ['310', 'following'],
]

export function ProfileGridPreview({ pages }: Properties) {
  // A page whose picture isn't ready still counts and holds its cell with the waiting placeholder.
  // Two pages leave ten neighbours, whose fills start again from the first after six; no pages
  // leave twelve.
  const own = pages.slice(0, ownCells)
  return (
    <PhoneFrame>
      <div className="wvq-bar wvq-profile-bar">
        <b>{previewAccountHandle}</b>
        <PreviewGlyph name="chevronDown" />
        <PreviewGlyph name="plusSquare" />
        <PreviewGlyph name="menu" />
      </div>
      <div className="wvq-profile">
        <Avatar size={86} ring />
        {stats.map(([count, what]) => (
          <span key={what}>
            <b>{count}</b>
            {what}
          </span>
        ))}
      </div>
      <div className="wvq-bio">
        <b>{previewAccountName}</b>
        <div>Design studio. Identity, print and motion.</div>
      </div>
      <div className="wvq-buttons">
        <span>Following</span>
        <span>Message</span>
        <span>Contact</span>
      </div>
      <div className="wvq-grid-tabs">
        <span className="is-here">
          <PreviewGlyph name="grid" />
        </span>
        <span>
          <PreviewGlyph name="reels" />
        </span>
        <span>
          <PreviewGlyph name="tagged" />
        </span>
      </div>
      <div className="wvq-grid">
        {own.map((src, index) => (
          <span key={index}>
            <PagePicture src={src} />
          </span>
        ))}
        {Array.from({ length: cells - own.length }, (_, index) => (
          <span key={index} style={{ background: gridNeighbourFills[index % gridNeighbourFills.length] }} />
        ))}
      </div>
      <AppTabBar />
    </PhoneFrame>
  )
}
