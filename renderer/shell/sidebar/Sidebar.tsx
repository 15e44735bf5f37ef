/*
 * Draws the sidebar from top to bottom: the places, recent chats, a notice of a waiting update,
 * and the account. `Sidebar` itself handles only visibility and width. Each section below it reads
 * its own part of the state through `useStudio`, `useSnapshot` or `useWatched`, without props from
 * above. What the person does leaves either as a change of view through `opening` or as a request
 * to the host.
 */
import { PencilSimpleLineIcon } from '@phosphor-icons/react/dist/csr/PencilSimpleLine'
import { SquaresFourIcon } from '@phosphor-icons/react/dist/csr/SquaresFour'
import { SwatchesIcon } from '@phosphor-icons/react/dist/csr/Swatches'
import { useEffect } from 'react'
import { announce, sidebarWidthSetting } from 'renderer/interface'
import { RecentChats } from 'renderer/library/recent'
import { canOpenPlayground } from 'renderer/rules'
import { useSnapshot, useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { useSidebarHidden } from '../studio/workspacePanels'
import { PanelResizer, usePanelWidths } from '../window/PanelResizer'
import { AccountMenu } from './AccountMenu'
import { PlaygroundButton } from './PlaygroundButton'
import './sidebar.css'

/** Where the person goes, what they worked on last, and who they are. */
export function Sidebar({ inert }: { readonly inert: boolean }) {
  // A hidden sidebar stays mounted. Making it inert as well keeps the keyboard and screen readers
  // out of what can't be seen.
  const hidden = useSidebarHidden()
  const [width, setWidth] = usePanelWidths().sidebar
  return (
    <aside className={`sidebar${hidden ? ' is-hidden' : ''}`} inert={inert || hidden}>
      <img className="sidebar-logo" src="./brand/brisel-logo.svg" alt="Brisel" />
      <Places />
      <Recent />
      <UpdateNotice />
      <Foot />
      <PanelResizer panel={sidebarWidthSetting} label="Resize the sidebar" width={width} onChange={setWidth} />
    </aside>
  )
}

/**
 * `as const` keeps the view names as literal types for the comparison and for `showView`. `Icon`
 * is capitalised because JSX takes a lowercase tag for an HTML element.
 */
const places = [
  { view: 'Create', label: 'New', Icon: PencilSimpleLineIcon },
  { view: 'Designs', label: 'Designs', Icon: SquaresFourIcon },
  { view: 'Styles', label: 'Styles', Icon: SwatchesIcon },
] as const

/** Whoever leaves a design would have the keyboard nowhere. A view that takes it does so afterwards. */
function takeLostFocus(place: HTMLElement | null) {
  // The browser falls back to `body` when the focused element is removed, so focus held elsewhere
  // is left alone. React calls this with null when the ref is detached. It runs before effects do,
  // so a view that focuses a field in an effect, as the brief does, still wins.
  if (document.activeElement === document.body) place?.focus({ preventScroll: true })
}

function Places() {
  const { navigation, opening } = useStudio()
  // Views such as `Editor` or `Settings` are not among the places, and then no button is marked.
  // `takeLostFocus` is one constant function, so React calls it when the mark moves and not on
  // every render; an inline function would be called each time.
  const shown = useWatched(navigation.view)
  return (
    <nav className="sidebar-places">
      {places.map(({ view, label, Icon }) => (
        <button
          key={view}
          ref={view === shown ? takeLostFocus : undefined}
          type="button"
          className={view === shown ? 'selected' : undefined}
          aria-current={view === shown ? 'page' : undefined}
          onClick={() => opening.showView(view)}
        >
          <Icon size={18} />
          {label}
        </button>
      ))}
    </nav>
  )
}

function Recent() {
  const { navigation, opening, requests } = useStudio()
  // A design may still be active while another view is shown. It counts as open for the list only
  // in the editor, and otherwise `openId` is passed as null.
  const inWorkspace = useWatched(navigation.view) === 'Editor'
  const openId = useSnapshot(({ active }) => active?.id ?? null)
  return (
    <RecentChats
      designs={useSnapshot(({ documents }) => documents)}
      styles={useSnapshot(({ brands }) => brands)}
      runningJobs={useSnapshot(({ runningJobs }) => runningJobs)}
      permissions={useSnapshot(({ permissions }) => permissions)}
      signingIn={useSnapshot(({ signingIn }) => signingIn)}
      openId={inWorkspace ? openId : null}
      onOpen={(design) => requests.runShowingError(() => opening.openDesign(design))}
      onShowAll={() => opening.showView('Chats')}
    />
  )
}

function UpdateNotice() {
  const { requests } = useStudio()
  const name = useSnapshot(({ appUpdate }) => appUpdate?.name)
  const text = name && `${name} is ready`
  // Depends on the text, so an unchanged notice is not announced again on later renders. The
  // effect stands above the early return because hooks must run in the same order each time.
  useEffect(() => {
    if (text) announce(text)
  }, [text])
  if (!text) return null
  // `role="status"` would make this a live region by itself. `aria-live="off"` prevents that, as
  // `announce` has already spoken the text.
  return (
    <div className="sidebar-update notice" role="status" aria-live="off">
      <p>{text}</p>
      <button type="button" className="button is-small" onClick={() => requests.request('installUpdate')}>
        Restart
      </button>
    </div>
  )
}

function Foot() {
  const { requests, opening } = useStudio()
  const account = useSnapshot((snapshot) => snapshot.account)
  // The new theme is only requested, not kept here. The menu goes on showing what the snapshot
  // says.
  const theme = useSnapshot(({ preferences }) => preferences.theme)
  return (
    <div className="sidebar-foot">
      <AccountMenu
        account={account}
        theme={theme}
        onSettings={() => opening.showView('Settings')}
        onTheme={(theme) => requests.request('preferences', { theme })}
        onAccount={(action) => requests.request('account', { action })}
      />
      {canOpenPlayground(account) && <PlaygroundButton onOpen={() => requests.request('openPlayground')} />}
    </div>
  )
}
