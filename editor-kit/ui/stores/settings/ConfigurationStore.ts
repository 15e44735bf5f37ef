/*
 * Holds an editor's interface settings as MobX state, starting from the configuration and the
 * dismissal time kept in local storage. The settings panel captures a subset, asks whether
 * anything differs from it, and restores it. The dismissal time lies outside that subset: it is
 * compared with and reset to its default.
 */
import { dequal } from 'dequal'
import type { Scale, ThemeSetting } from 'editor-kit/ui/design-system'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { makeAutoObservable, observableRef } from 'mobx'
import { isShown, type ShowOption } from './isShown'
import {
  defaultDismissalMs,
  forgetDismissal,
  type NotificationDismissal,
  readDismissal,
  storeDismissal,
} from './notificationDismissal'

export type ScaleSetting = Scale | ((context: { containerWidth?: number; isTouch: boolean }) => Scale)
type AutoClose = boolean | (() => boolean)

/** What the settings take from an editor's configuration. */
export interface ConfiguredSettings {
  readonly locale?: string
  readonly theme?: ThemeSetting
  readonly ui?: {
    readonly scale?: ScaleSetting
    readonly hide?: ShowOption
    readonly elements?: {
      readonly libraries?: {
        readonly insert?: { readonly autoClose?: AutoClose }
        readonly replace?: { readonly autoClose?: AutoClose }
      }
    }
  }
}

/**
 * One list serves both the type and the capture at run time, so a name added here is captured,
 * compared and restored.
 */
const panelSettings = [
  'locale',
  'scale',
  'theme',
  'customBackgroundColor',
  'customAccentColor',
  'customActiveColor',
  'assetLibraryPanelInsertAutoClose',
  'assetLibraryPanelReplaceAutoClose',
  'dockIconSize',
  'dockHideLabels',
] as const

/** The settings that the settings panel can change and bring back. */
export type PanelSettings = Pick<ConfigurationStore, (typeof panelSettings)[number]>

/** The settings of one editor's interface, as the person and the host change them while it runs. */
export class ConfigurationStore {
  theme: ThemeSetting = 'light'
  customBackgroundColor: string | undefined
  customAccentColor: string | undefined
  customActiveColor: string | undefined
  locale = 'en'
  scale: ScaleSetting = 'modern'
  assetLibraryPanelInsertAutoClose: () => boolean
  assetLibraryPanelReplaceAutoClose: () => boolean
  dockIconSize: 'normal' | 'large' = 'large'
  dockHideLabels = false
  colorPickerColorMode: 'RGB' | 'CMYK' | 'Any' = 'Any'
  timelineTrackVisibility: 'all' | 'active' = 'all'
  timelineTransitionControlVisibility: 'hover' | 'always' = 'hover'
  /** Set while the timeline doesn't grow with its content. */
  timelineHeight: number | undefined
  timelineMaxHeight: number | undefined
  timelineAutoGrow = true
  editorCompatibilityVersion: string | undefined
  hideUserInterface = false
  notificationDismissal: NotificationDismissal = defaultDismissalMs
  readonly resetCallbacks = new Set<(trelvo: EditorObject) => void>()

  constructor({ locale, theme, ui }: ConfiguredSettings) {
    this.locale = locale ?? this.locale
    this.theme = theme ?? this.theme
    // A missing scale or an empty text leaves the default.
    this.scale = ui?.scale || this.scale
    // Reads `hide` by the rule for showing: `true` or `{}` hides the interface, a missing option
    // doesn't.
    this.hideUserInterface = isShown(ui?.hide)
    this.notificationDismissal = readDismissal() ?? defaultDismissalMs
    // The configured function is called at each question, not once here, so its answer may change
    // while the editor runs.
    this.assetLibraryPanelInsertAutoClose = () => answer(ui?.elements?.libraries?.insert?.autoClose)
    this.assetLibraryPanelReplaceAutoClose = () => answer(ui?.elements?.libraries?.replace?.autoClose)
    // Comes after the assignments, because MobX looks at the members that the object has by then.
    makeAutoObservable(
      this,
      {
        // These may be functions, which would be taken for actions.
        theme: observableRef,
        scale: observableRef,
        assetLibraryPanelInsertAutoClose: observableRef,
        assetLibraryPanelReplaceAutoClose: observableRef,
        resetCallbacks: false,
      },
      { autoBind: true },
    )
  }

  setNotificationDismissal(value: NotificationDismissal): void {
    this.notificationDismissal = value
    storeDismissal(value)
  }

  /**
   * Takes the auto-close functions themselves, not their answers, so that restoring brings back
   * their behaviour.
   */
  capturePanelSettings(): PanelSettings {
    return Object.fromEntries(panelSettings.map((name) => [name, this[name]])) as unknown as PanelSettings
  }

  panelSettingsDifferFrom(captured: PanelSettings): boolean {
    // Compares answers, as two different functions may both say `true`. A scale given as a
    // function is still compared by identity.
    const answered = (settings: PanelSettings) => ({
      ...settings,
      assetLibraryPanelInsertAutoClose: settings.assetLibraryPanelInsertAutoClose(),
      assetLibraryPanelReplaceAutoClose: settings.assetLibraryPanelReplaceAutoClose(),
    })
    return (
      this.notificationDismissal !== defaultDismissalMs ||
      !dequal(answered(this.capturePanelSettings()), answered(captured))
    )
  }

  restorePanelSettings(captured: PanelSettings): void {
    // As an action this is one batch, so readers react once to all the restored settings.
    Object.assign(this, captured)
    forgetDismissal()
    // Assigned directly, since `setNotificationDismissal` would write the default back into the
    // storage just emptied.
    this.notificationDismissal = defaultDismissalMs
  }
}

/**
 * No setting means `true`: the library closes.
 */
const answer = (setting: AutoClose | undefined) => (typeof setting === 'function' ? setting() : (setting ?? true))
