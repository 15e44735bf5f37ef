/*
 * Answers whether this browser can decode and encode videos, and shows a dialog when it can't. The
 * engine's own checks are picked up when the table is built and wrapped in commands with the same
 * ids, so the table has to be built while the engine's checks still hold those ids.
 * `editor.checkBrowserSupport` runs both through the registry, decoding first, and lets a policy
 * or the scene's mode decide how strict to be. A dismissed encoding warning is remembered in local
 * storage.
 */
import { makerAddresses } from 'editor-kit/engine'
import type { ActionFunction } from 'editor-kit/module'
import { isLegacyDesignMode, isModeUnrestricted } from 'editor-kit/ui/design-rules'
import type { EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import type { DialogSpec } from 'editor-kit/ui/stores'

/** Holds "true" while the person doesn't want to hear of missing video exports again. */
export const videoEncodeWarningDismissedKey = 'trelvo.video.encode.warningDismissed'

type Backdrop = 'opaque' | 'transparent'
type SupportCheckDialog = boolean | { readonly show?: boolean; readonly backdrop?: Backdrop }
interface CheckOptions {
  readonly dialog?: SupportCheckDialog
}

/**
 * `ignore` skips a check; `warn` and `block` run it, with a transparent or an opaque backdrop.
 */
type Level = 'ignore' | 'warn' | 'block'
interface BrowserSupportPolicy {
  readonly videoDecode?: Level
  readonly videoEncode?: Level
}

const decodeMessage = [
  '[Trelvo] Video decoding/playback is not available in this browser.',
  '',
  'Technical details:',
  '- Video features require the WebCodecs API (VideoFrame, VideoDecoder, VideoEncoder, AudioDecoder, AudioEncoder).',
  '- These APIs are unavailable, or the platform is unsupported for video editing.',
  '- Affected platforms: iOS and iPadOS (all browsers, due to memory constraints), all browsers on Linux, and Firefox on any OS.',
  '- Supported platforms: Chrome and Edge on Windows and macOS.',
  '',
  'For more information about video compatibility, see:',
  makerAddresses.videoCompatibility,
]
const encodeMessage = [
  '[Trelvo] Video encoding/export is not available in this browser.',
  '',
  'Technical details:',
  '- Video export requires the WebCodecs API with H.264 (AVC) video encoding and AAC or Opus audio encoding support.',
  '- H.264 is patent-encumbered, so some open-source browser builds have no H.264 encoder.',
  '- iOS and iPadOS are blocked because their memory limits make video export unreliable.',
  '- Supported platforms include Chrome and Edge on Windows and macOS.',
  '',
  'Videos can also be rendered on a server, see:',
  makerAddresses.serverRendering,
]

/** Their memory doesn't hold a video. Tablets may call themselves desktop computers. */
export function isAppleTouchDevice(): boolean {
  // Without a navigator, as outside a browser, the defaults match nothing and the answer is false.
  const { userAgent = '', maxTouchPoints = 0 } = globalThis.navigator ?? {}
  // A "Macintosh" with 5 touch points counts as a tablet, one with 0 as a desktop computer.
  return /\b(iPad|iPhone|iPod)\b/.test(userAgent) || (/\bMacintosh\b/.test(userAgent) && maxTouchPoints > 1)
}

/** Whether videos can be played and exported here, and how the person learns that they can't. */
export function videoSupportActions(facade: EngineFacade, { ui }: Pick<EditorObject, 'ui'>, legacyChecks: boolean) {
  const { actions, scene } = facade.engine
  // Read before the commands below take over these ids. Called later than that, `get` would return
  // the wrapper, which opens dialogs of its own.
  const canDecode = actions.get('video.decode.checkSupport')
  const canEncode = actions.get('video.encode.checkSupport')
  if (!canDecode || !canEncode) throw new Error('The engine registered no video support checks.')

  // On an Apple touch device the engine's check isn't even run.
  const isSupported = async (check: ActionFunction) => !isAppleTouchDevice() && !!(await check())
  // Leaving `dialog` out means true, so a plain call shows the warning. An object has to say
  // `show: true` itself: `{ backdrop: 'opaque' }` alone shows nothing.
  const toRecord = (dialog: SupportCheckDialog = true) => (typeof dialog === 'boolean' ? { show: dialog } : dialog)
  const warning = (kind: 'decode' | 'encode', spec: DialogSpec | Omit<DialogSpec, 'content'>): DialogSpec => ({
    size: 'large',
    clickOutsideToClose: false,
    ...spec,
    content: { title: `component.video.${kind}Warning.title`, message: `component.video.${kind}Warning.description` },
  })
  // No actions means no buttons, and a click outside doesn't close it either.
  const blocked = (kind: 'decode' | 'encode', backdrop: Backdrop) =>
    warning(kind, { type: 'error', backdrop, actions: [] })
  const dismissible = (backdrop: Backdrop): DialogSpec => {
    // Read once for each dialog, so that the label and what the click does agree. If the warning
    // was dismissed before, the button brings it back at startup instead.
    const isDismissed = isWarningDismissed()
    const close = ({ id }: { id: string }) => ui.closeDialog(id)
    return warning('encode', {
      type: 'warning',
      backdrop,
      actions: [
        {
          variant: 'plain',
          label: isDismissed ? 'action.showOnStartup' : 'action.dontShowOnStartup',
          onClick(dialog) {
            if (isDismissed) localStorage.removeItem(videoEncodeWarningDismissedKey)
            else localStorage.setItem(videoEncodeWarningDismissedKey, 'true')
            close(dialog)
          },
        },
        { label: 'action.continue', onClick: close },
      ],
    })
  }

  // Goes through the registry, so a check that a host has registered under the id is the one that
  // counts. An id without an action counts as supported, and so does any result but false, such as
  // undefined.
  const runCheck = async (kind: 'Decode' | 'Encode', level: Level) => {
    const id = `video.${kind.toLowerCase()}.checkSupport`
    const backdrop = level === 'block' ? 'opaque' : 'transparent'
    return !actions.has(id) || (await actions.run(id, { dialog: { show: true, backdrop } })) !== false
  }

  return {
    async 'video.decode.checkSupport'({ dialog }: CheckOptions = {}) {
      const supported = await isSupported(canDecode)
      // Decoding has just the dialog without buttons, whatever the backdrop.
      const { show, backdrop = 'opaque' } = toRecord(dialog)
      if (!supported && show) {
        facade.log(decodeMessage.join('\n'), 'Warning')
        ui.showDialog(blocked('decode', backdrop))
      }
      // The answer is the same with or without a dialog, so `{ dialog: false }` asks silently.
      return supported
    },

    async 'video.encode.checkSupport'({ dialog }: CheckOptions = {}) {
      const supported = await isSupported(canEncode)
      const { show, backdrop = 'transparent' } = toRecord(dialog)
      if (!supported && show) {
        facade.log(encodeMessage.join('\n'), 'Warning')
        // The backdrop also picks the kind of dialog: opaque has no way on, transparent can be
        // continued or dismissed. This is how the level "block" or "warn" from `runCheck` takes
        // effect.
        ui.showDialog(backdrop === 'opaque' ? blocked('encode', backdrop) : dismissible(backdrop))
      }
      return supported
    },

    async 'editor.checkBrowserSupport'(policy?: BrowserSupportPolicy) {
      const mode = scene.getMode()
      // These modes are spared the checks just when no policy is given; an explicit policy applies
      // in any mode.
      if (!policy && (isLegacyDesignMode(mode, legacyChecks) || isModeUnrestricted(mode, legacyChecks))) return
      // The strict defaults hold only without a policy. One that names just `videoEncode` leaves
      // decoding at "ignore".
      const { videoDecode = 'ignore', videoEncode = 'ignore' } = policy ?? { videoDecode: 'block', videoEncode: 'warn' }
      // A blocking failure ends here, so that no second dialog follows. With "warn", the encoding
      // check still runs.
      if (videoDecode !== 'ignore' && !(await runCheck('Decode', videoDecode)) && videoDecode === 'block') return
      // Dismissal silences "warn" alone; "block" shows its dialog regardless.
      if (videoEncode === 'ignore' || (videoEncode === 'warn' && isWarningDismissed())) return
      await runCheck('Encode', videoEncode)
    },
  }
}

function isWarningDismissed(): boolean {
  return localStorage.getItem(videoEncodeWarningDismissedKey) === 'true'
}
