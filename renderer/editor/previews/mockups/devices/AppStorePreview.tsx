/*
 * Draws a store's chart page inside a phone, with the design listed as an app among well-known
 * ones. The rows come from a fixed table in which the one entry without `app` stands for the
 * design. That row takes the page's picture, the design's name and a GET button, while the others
 * take icon and name from the shared icon set.
 */
import { AppIcon, type AppIconName, appIcons, PreviewGlyph, type PreviewGlyphName } from '../../placement-icons'
import { PagePicture } from '../stage/PagePicture'
import { PhoneFrame } from '../stage/PhoneFrame'
import type { AppProperties } from './AppProperties'

interface ChartRow {
  /** None for the page's own. */
  readonly app?: AppIconName
  /**
   * Also serves as the React key of its row, so no two rows may share the same text.
   */
  readonly subtitle: string
}

/** From the first rank down. */
const topChartRows: readonly ChartRow[] = [
  { app: 'whatsapp', subtitle: 'Simple. Reliable. Private.' },
  { subtitle: 'Made with Brisel' },
  { app: 'instagram', subtitle: 'Photo & Video' },
  { app: 'tiktok', subtitle: 'Videos, Shop & LIVE' },
  { app: 'youtube', subtitle: 'Videos, Music and Live Streams' },
  { app: 'spotify', subtitle: 'Music and Podcasts' },
  { app: 'netflix', subtitle: 'Entertainment' },
]

/**
 * Tabs from left to right; the label is the React key and has to be unique.
 */
const storeTabs: readonly { readonly glyph: PreviewGlyphName; readonly label: string }[] = [
  { glyph: 'today', label: 'Today' },
  { glyph: 'games', label: 'Games' },
  { glyph: 'layers', label: 'Apps' },
  { glyph: 'arcade', label: 'Arcade' },
  { glyph: 'search', label: 'Search' },
]
/**
 * Has to match a label above exactly, or no tab is highlighted.
 */
const selectedTab = 'Apps'

export function AppStorePreview({ src, name }: AppProperties) {
  return (
    <PhoneFrame>
      <div className="wvq-bar wvq-store-bar">
        <PreviewGlyph name="chevronLeft" />
        <span>Apps</span>
      </div>
      <div className="wvq-store-title">Top Charts</div>
      <div className="wvq-segments">
        <span className="is-here">Free Apps</span>
        <span>Paid Apps</span>
      </div>
      <div className="wvq-chart">
        {topChartRows.map(({ app, subtitle }, index) => (
          <div key={subtitle}>
            <b>{index + 1}</b>
            {app ? (
              <AppIcon app={app} />
            ) : (
              <span className="wvq-app">
                <PagePicture src={src} style={{}} />
              </span>
            )}
            <div className="wvq-app-name">
              <span>{app ? appIcons[app].name : name}</span>
              <small>{subtitle}</small>
            </div>
            <strong>{app ? 'Open' : 'GET'}</strong>
          </div>
        ))}
      </div>
      <div className="wvq-tabbar wvq-store-tabs">
        {storeTabs.map(({ glyph, label }) => (
          <span key={label} className={label === selectedTab ? 'is-here' : undefined}>
            <PreviewGlyph name={glyph} />
            {label}
          </span>
        ))}
      </div>
    </PhoneFrame>
  )
}
