import type { Design, ExportProgress, HardwareFacts, PrintMarks, SetupChoice, UsageEvent } from 'renderer/bridge'
import type { Difference } from './difference'

/** What travels between a window and the host on their one WebSocket, in order, each as one JSON text. */

export type FromWindow =
  | { readonly kind: 'request'; readonly id: number; readonly channel: string; readonly payload?: unknown }
  /** The events that somebody in the window listens to; the others are kept until they are asked for. */
  | { readonly kind: 'listens'; readonly events: readonly EventName[] }
  /** The design on screen, or none: what a window tells that has found its host again. */
  | { readonly kind: 'looksAt'; readonly design: string | null }
  | { readonly kind: 'report'; readonly report: Report }
  | { readonly kind: 'done'; readonly task: number; readonly result?: unknown }
  | { readonly kind: 'undone'; readonly task: number; readonly message: string }

export type FromHost =
  | { readonly kind: 'answer'; readonly id: number; readonly value: unknown }
  | { readonly kind: 'refusal'; readonly id: number; readonly message: string }
  /** The next snapshot as its difference from the last one; with an id it also answers that request. */
  | { readonly kind: 'snapshot'; readonly change?: Difference; readonly id?: number }
  | { readonly kind: 'event'; readonly event: HostEvent }
  | { readonly kind: 'task'; readonly id: number; readonly task: WindowTask }

export type Report =
  | { readonly name: 'uiEvent' | 'analytics'; readonly value: UsageEvent }
  | { readonly name: 'analyticsHardware'; readonly value: HardwareFacts }

export type HostEvent =
  | { readonly name: 'openDesign'; readonly value: Design }
  | { readonly name: 'chooseSetup'; readonly value: SetupChoice }
  | { readonly name: 'saveBeforeClose' | 'jobFinished' }

export type EventName = HostEvent['name']

/** Things that only a page can do for the person: the host asks the window whose request needs them. */
export type WindowTask =
  | { readonly do: 'chooseFiles'; readonly accept?: string; readonly several: boolean }
  | { readonly do: 'chooseFolder' }
  | { readonly do: 'copyText'; readonly text: string }
  | { readonly do: 'openPage'; readonly path: string }
  /** Files that the host has lost, by their addresses. Answers the paths of those that the browser has kept. */
  | { readonly do: 'giveKeptFiles'; readonly addresses: readonly string[] }
  /** Whose editor is told how far a film is. */
  | { readonly do: 'exportScene'; readonly order: ExportOrder; readonly from: Omit<ExportProgress, 'part'> }
  /** What only a browser knows of a film or a sound: whether it can be played, and how it looks. */
  | { readonly do: 'playMedium'; readonly address: string; readonly name: string }
  | { readonly do: 'closeWindow' }
  | { readonly do: 'reload' }

export interface PlayedMedium {
  /** Why nobody can play it. */
  readonly problem?: string
  /** The path of a picture of it; sounds have none. */
  readonly still?: string
  /** Whether anything of it is heard. */
  readonly hasSound?: boolean
}

/** A stored scene that is to become a picture, a PDF or a film. */
export interface ExportOrder {
  /** Name of the file to make. */
  readonly name: string
  readonly type: 'image/png' | 'application/pdf' | 'video/mp4'
  /** The scene's text. */
  readonly scene: string
  /** Begins the addresses of the files that the scene names. */
  readonly files: string
  /** The page or the whole scene, by its id in the text. */
  readonly block: number
  /** Around the pages of a PDF. */
  readonly marks?: PrintMarks
  /** For a PDF that goes to a press. */
  readonly print?: PrintOrder
}

export interface PrintOrder {
  readonly standard: 'PDF/X-1a' | 'PDF/X-3' | 'PDF/X-4'
  readonly title: string
}

/** The element of the page that holds what the start-up script needs to reach the host. */
export const runMetaName = 'brisel-run'
