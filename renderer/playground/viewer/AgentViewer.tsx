import type { ThemeName } from 'configurations'
import { type ReactNode, useCallback, useEffect, useEffectEvent, useRef } from 'react'
import type { PhaseMark } from '../flow/steps/phaseMarks'
import {
  type MilestoneBox,
  type MilestonePick,
  readViewerMessage,
  type ViewerStep,
  type ViewerTurn,
} from './messages/viewerMessages'
import { useViewerPage } from './useViewerPage'
import './agent-viewer.css'

/** A milestone that the pointer is over, and where the frame lies in the window. */
export interface MilestonePeek {
  readonly box: MilestoneBox
  readonly frame: DOMRect
}

/** A step of a turn. */
export interface StepPlace {
  readonly turn: number
  readonly index: number
}

interface Properties {
  /** The design's id. */
  readonly id: string | undefined
  readonly theme: ThemeName
  /** Another one reads the design anew. */
  readonly version?: number
  readonly header: ReactNode
  readonly onStep: (step: ViewerStep | undefined) => void
  readonly onTurn: (turn: ViewerTurn | undefined) => void
  /** What the viewer is to select. */
  readonly ask: StepPlace | undefined
  /** None while no replay is loaded. */
  readonly marks: readonly PhaseMark[] | undefined
  readonly onPeek: (peek: MilestonePeek | undefined) => void
  readonly onPick: (pick: MilestonePick | undefined) => void
}

/**
 * What the agent did for a design, turn by turn. The host makes the page; it lies in a frame without rights or origin, and all
 * that passes between the two are messages.
 */
export function AgentViewer({ id, theme, version = 0, header, ask, marks, ...on }: Properties) {
  const frame = useRef<HTMLIFrameElement>(null)
  const page = useViewerPage(id, version, theme, () => {
    on.onStep(undefined)
    on.onTurn(undefined)
    on.onPick(undefined)
    on.onPeek(undefined)
  })

  // The page has no origin that could be named, and nothing in these messages is secret.
  const post = useCallback((message: object) => frame.current?.contentWindow?.postMessage(message, '*'), [])
  const postTheme = useCallback(() => post({ type: 'brisel-theme', theme }), [post, theme])
  const postMarks = useCallback(() => marks && post({ type: 'brisel-milestones', steps: marks }), [post, marks])
  useEffect(() => void postTheme(), [postTheme])
  useEffect(() => void postMarks(), [postMarks])
  useEffect(() => void (ask && post({ type: 'brisel-select', ...ask })), [post, ask])

  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (!frame.current || source !== frame.current.contentWindow) return
    const message = readViewerMessage(data)
    switch (message?.type) {
      case 'step':
        return on.onStep(message.step)
      case 'turn':
        return on.onTurn(message.turn)
      case 'milestone':
        return on.onPeek(message.box && { box: message.box, frame: frame.current.getBoundingClientRect() })
      case 'pick':
        return on.onPick(message.pick)
    }
  })
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event)
    window.addEventListener('message', listener)
    return () => window.removeEventListener('message', listener)
  }, [])

  return (
    <section className="flow-middle flow-card flow-viewer">
      {header}
      {'html' in page ? (
        <iframe
          ref={frame}
          title="Agent viewer"
          sandbox="allow-scripts"
          srcDoc={page.html}
          onLoad={() => {
            postTheme()
            postMarks()
          }}
        />
      ) : (
        <p role="status" className="flow-viewer-note muted">
          {page.note}
        </p>
      )}
    </section>
  )
}
