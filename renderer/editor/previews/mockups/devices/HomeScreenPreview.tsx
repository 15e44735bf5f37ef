/*
 * Draws a phone's home screen in which the page stands as one app icon among sixteen fixed ones,
 * above a search field and a dock. The page's picture gets an empty style, so its icon box decides
 * the size instead of the default that fills the parent.
 */
import { AppIcon, type AppIconName, appIcons, PreviewGlyph } from '../../placement-icons'
import { PagePicture } from '../stage/PagePicture'
import { PhoneFrame } from '../stage/PhoneFrame'
import type { AppProperties } from './AppProperties'

/** The page's own icon comes after the first six. */
const homeScreenApps: readonly AppIconName[] = [
  'calendar',
  'photos',
  'camera',
  'mail',
  'clock',
  'maps',
  'weather',
  'notes',
  'appstore',
  'settings',
  'instagram',
  'whatsapp',
  'spotify',
  'youtube',
  'tiktok',
  'netflix',
]
/**
 * An index into the list above: slice(0, 6) ends with maps, the page takes the seventh cell, and
 * slice(6) goes on with weather, so no app is lost or doubled.
 */
const ownPlace = 6

const homeDockApps: readonly AppIconName[] = ['phone', 'safari', 'messages', 'music']

const labelled = (app: AppIconName) => (
  <span key={app}>
    <AppIcon app={app} />
    <em>{appIcons[app].name}</em>
  </span>
)

export function HomeScreenPreview({ src, name }: AppProperties) {
  return (
    <PhoneFrame dark>
      <div className="wvq-wallpaper" />
      <div className="wvq-icons">
        {homeScreenApps.slice(0, ownPlace).map(labelled)}
        <span>
          <span className="wvq-app">
            <PagePicture src={src} style={{}} />
          </span>
          <em>{name}</em>
        </span>
        {homeScreenApps.slice(ownPlace).map(labelled)}
      </div>
      <div className="wvq-search">
        <PreviewGlyph name="search" />
        Search
      </div>
      <div className="wvq-dock">
        {homeDockApps.map((app) => (
          <AppIcon key={app} app={app} />
        ))}
      </div>
    </PhoneFrame>
  )
}
