import { tellAll } from 'basics/lists'
import type { Bridge, HardwareFacts, UsageEvent } from './Bridge'
import type { AnswerOf, Channel, PayloadOf } from './channels'
import { type GivenSnapshot, readSnapshot } from './readSnapshot'
import type { Snapshot } from './Snapshot'

/** What the person reads when nothing answers behind the window. */
export const hostMissingMessage = 'Brisel is not running. Start it again, then reload this window.'

/** What the person reads when a save would undo what others have changed since. The window knows the refusal by it. */
export const newerVersionMessage =
  "The design has a newer version than the one in this editor, so the editor's was not saved over it."

/** What the person reads when the host can store nothing new. */
export const diskFullMessage = 'The disk is full. Free some space and try again.'

/** What follows a channel's name: its payload, or nothing. */
export type RequestArguments<Name extends Channel, Payload> = [PayloadOf<Name>] extends [undefined]
  ? []
  : undefined extends PayloadOf<Name>
    ? [payload?: Payload]
    : [payload: Payload]

/** Sends one request to the host process. A failure rejects with a sentence for the person, shown as it is. */
export async function invoke<Name extends Channel, const Payload extends PayloadOf<Name>>(
  channel: Name,
  ...[payload]: RequestArguments<Name, Payload>
): Promise<AnswerOf<Name, Payload>> {
  const answer = await requireBridge().invoke(channel, payload)
  return (channel === 'snapshot' ? readSnapshot(answer as GivenSnapshot) : answer) as AnswerOf<Name, Payload>
}

interface Subscriptions
  extends Pick<Bridge, 'onSaveBeforeClose' | 'onOpenDesign' | 'onChooseSetup' | 'onJobFinished'>,
    Required<Pick<Bridge, 'onExportProgress'>> {
  subscribe(callback: (snapshot: Snapshot) => void): () => void
}

/** The host's pushes and events. Without a host nothing ever comes, and there is nothing to end. */
export const hostEvents: Subscriptions = {
  // A host may not care what becomes of its callbacks.
  subscribe: (callback) => window.brisel?.subscribe((given) => tellAll([callback], readSnapshot(given))) ?? nothing,
  onSaveBeforeClose: (callback) => window.brisel?.onSaveBeforeClose(callback) ?? nothing,
  onOpenDesign: (callback) => window.brisel?.onOpenDesign(callback) ?? nothing,
  onChooseSetup: (callback) => window.brisel?.onChooseSetup(callback) ?? nothing,
  onJobFinished: (callback) => window.brisel?.onJobFinished(callback) ?? nothing,
  onExportProgress: (callback) => window.brisel?.onExportProgress?.(callback) ?? nothing,
}

/** Local paths of dropped or picked files, in their order; an empty text for a thing without a path. */
export function filePaths(files: readonly File[]): string[] {
  return window.brisel?.filePaths(files) ?? files.map(() => '')
}

/** Usage events. The host applies the person's consent; nothing here waits or fails. */
export const sendAnalytics = (event: UsageEvent) => sendEvent('analytics', event)

/** Events of the interface itself, such as an opened panel. */
export const sendUiEvent = (event: UsageEvent) => sendEvent('uiEvent', event)

export function reportHardware(facts: HardwareFacts): void {
  window.brisel?.analyticsHardware?.(facts)
}

function sendEvent(member: 'analytics' | 'uiEvent', event: UsageEvent): void {
  if (typeof window === 'undefined') return
  try {
    window.brisel?.[member]?.(event)
  } catch {
    // Counting is never worth a failure.
  }
}

function requireBridge(): Bridge {
  if (!window.brisel) throw new Error(hostMissingMessage)
  return window.brisel
}

const nothing = () => {}
