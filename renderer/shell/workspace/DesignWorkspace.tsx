/*
 * Puts the chat and the canvas side by side, or shows just the window's notices while there is no
 * view. DesignWorkspace obtains the view and Columns does the rest, so the hooks that need a
 * design run only when there is one.
 */
import { classNames } from 'basics/react'
import { useRef } from 'react'
import { useSidebarHidden } from '../studio/workspacePanels'
import { WindowNotices } from '../window/WindowNotices'
import { CanvasColumn } from './CanvasColumn'
import { ChatColumn } from './ChatColumn'
import { useFreshThumbnail } from './useFreshThumbnail'
import { useTabShortcuts } from './useTabShortcuts'
import { useUnseenTabs } from './useUnseenTabs'
import { useOpenedTab, useWorkspaceView } from './useWorkspaceView'
import type { WorkspaceView } from './workspaceView'
import './workspace.css'

/** A design's conversation with what it is about beside it. */
export function DesignWorkspace() {
  // The three hooks run before the choice below, with or without a view.
  const view = useWorkspaceView()
  useOpenedTab()
  useTabShortcuts()
  return view ? <Columns view={view} /> : <WindowNotices />
}

function Columns({ view }: { readonly view: WorkspaceView }) {
  // One ref for both columns: the chat attaches it to its field, and the canvas uses it to hand
  // back the keyboard.
  const composer = useRef<HTMLTextAreaElement>(null)
  const besideSidebar = !useSidebarHidden()
  useFreshThumbnail(view)
  // Followed before there are several tabs: the first one that the agent adds is news, too.
  const unseenTabs = useUnseenTabs(view.snapshot, view.active)
  const { panels, severalTabs } = view
  // With a panel, a visible sidebar and a single tab, 'with-editor' and 'beside-sidebar' apply.
  // Without a panel the sidebar makes no difference.
  const classes = classNames(
    'design-workspace',
    panels.panel ? 'with-editor' : 'chat-only',
    panels.panel && besideSidebar && 'beside-sidebar',
    severalTabs && 'has-tabs',
  )
  return (
    <div className={classes}>
      <ChatColumn view={view} composer={composer} />
      {panels.panel && <CanvasColumn view={view} composer={composer} unseenTabs={unseenTabs} />}
    </div>
  )
}
