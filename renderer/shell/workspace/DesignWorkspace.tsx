import { useRef, useState } from 'react'
import { useSidebarHidden } from '../studio/workspacePanels'
import { CanvasColumn } from './CanvasColumn'
import { ChatColumn } from './ChatColumn'
import { useFreshThumbnail } from './useFreshThumbnail'
import { useTabShortcuts } from './useTabShortcuts'
import { useOpenedTab, useWorkspaceView } from './useWorkspaceView'
import type { WorkspaceView } from './workspaceView'
import './workspace.css'

/** A design's conversation with what it is about beside it. */
export function DesignWorkspace() {
  // Questions that the person put aside to answer in their own words.
  const [stoppedQuestions, setStoppedQuestions] = useState<string | null>(null)
  const view = useWorkspaceView(stoppedQuestions)
  useOpenedTab()
  useTabShortcuts()
  return view && <Columns view={view} onStopQuestions={setStoppedQuestions} />
}

interface Properties {
  readonly view: WorkspaceView
  readonly onStopQuestions: (questionnaireId: string) => void
}

function Columns({ view, onStopQuestions }: Properties) {
  const composer = useRef<HTMLTextAreaElement>(null)
  const besideSidebar = !useSidebarHidden()
  useFreshThumbnail(view)
  const { panels, severalTabs } = view
  const classes = [
    'design-workspace',
    panels.panel ? 'with-editor' : 'chat-only',
    panels.panel && besideSidebar && 'beside-sidebar',
    severalTabs && 'has-tabs',
  ]
  return (
    <div className={classes.filter(Boolean).join(' ')}>
      <ChatColumn view={view} composer={composer} onStopQuestions={onStopQuestions} />
      {panels.panel && <CanvasColumn view={view} composer={composer} />}
    </div>
  )
}
