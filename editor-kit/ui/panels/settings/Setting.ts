import type { TrelvoEngine } from 'editor-kit/engine'
import type { Scale } from 'editor-kit/ui/design-system'
import type { EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import type { ConfigurationStore } from 'editor-kit/ui/stores'
import type { Translate, TranslationKey } from 'editor-kit/ui/translations'
import type { ComponentType } from 'react'

/** The editor that settings are read from and written to. */
export interface SettingsTarget {
  readonly trelvo: EditorObject
  readonly facade: EngineFacade
  readonly engine: TrelvoEngine
  readonly configuration: ConfigurationStore
  readonly scale: Scale
}

interface BaseSetting {
  readonly label: TranslationKey
  isShown?(target: SettingsTarget): boolean
}

/** Methods, so that settings of all kinds of values can stand in one table. */
interface StoredValue<Value> {
  read(target: SettingsTarget): Value
  write(target: SettingsTarget, value: Value): void
}

/** A few values side by side, each with its button. */
export interface ButtonsSetting<Value = unknown> extends BaseSetting, StoredValue<Value> {
  readonly kind: 'buttons'
  readonly options: readonly { readonly name: string; readonly value: Value; readonly text?: string }[]
  /** Of the options' texts, where it isn't the label's key. */
  readonly texts?: string
  describe?(value: Value, t: Translate): { readonly label: string; readonly description: string }
  isDisabled?(target: SettingsTarget): boolean
  /** Has no effect while panels lie below the canvas, as they do in a small editor. */
  readonly needsRoom?: boolean
}

/** Values in a list that opens. */
export interface ListSetting<Value extends string = string> extends BaseSetting, StoredValue<Value | undefined> {
  readonly kind: 'list'
  readonly name: string
  readonly description?: TranslationKey
  options(target: SettingsTarget, t: Translate): readonly { readonly value: Value; readonly label: string }[]
  /** The text of a value that isn't offered. */
  describe?(value: Value | undefined, t: Translate): string
}

export interface SwitchSetting extends BaseSetting, StoredValue<boolean> {
  readonly kind: 'switch'
  readonly name: string
}

export interface ColorSetting extends BaseSetting {
  readonly kind: 'color'
  readonly name: string
  readonly label: `component.colorSchemeSelect.${'accent' | 'active' | 'background'}`
  /** Where the chosen colour is kept. */
  readonly field: 'customBackgroundColor' | 'customActiveColor' | 'customAccentColor'
  /** The theme's own colour, which holds until one is chosen. */
  readonly variable: string
}

/** A line between settings, or something with a look of its own. */
type OtherRow =
  | { readonly kind: 'separator'; isShown?(target: SettingsTarget): boolean }
  | { readonly kind: 'part'; readonly Part: ComponentType }

export type Setting = ButtonsSetting | ListSetting | SwitchSetting | ColorSetting
export type SettingsRow = Setting | OtherRow

export interface SettingsSection {
  readonly title: TranslationKey
  readonly rows: readonly SettingsRow[]
}
