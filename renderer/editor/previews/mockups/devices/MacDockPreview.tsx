/*
 * Draws a desktop with a menu bar and a dock in which the page's picture is the icon of a running
 * app. One list gives the dock's order, and its null marks the page's place. That place has the
 * fixed key "page", so the list may hold just one null.
 */
import { AppIcon, type AppIconName, appIcons } from '../../placement-icons'
import { PagePicture } from '../stage/PagePicture'
import { PreviewFrame } from '../stage/PreviewFrame'

/** The page's own icon stands where there is no other. */
const macDockApps: readonly (AppIconName | null)[] = [
  'finder',
  'safari',
  'messages',
  null,
  'music',
  'photos',
  'settings',
]

export function MacDockPreview({ src }: { readonly src: string | undefined }) {
  return (
    <PreviewFrame width={470} height={400} className="wvq-desktop">
      <div className="wvq-menubar">
        <b>{appIcons.finder.name}</b>
        <span>File</span>
        <span>Edit</span>
        <span>View</span>
        <i />
        <span>Sat 10 Oct 9:41</span>
      </div>
      <div className="wvq-macdock">
        {macDockApps.map((app) =>
          app ? (
            <AppIcon key={app} app={app} />
          ) : (
            <span key="page" className="wvq-running">
              <span className="wvq-app">
                <PagePicture src={src} style={{}} />
              </span>
            </span>
          ),
        )}
      </div>
    </PreviewFrame>
  )
}
