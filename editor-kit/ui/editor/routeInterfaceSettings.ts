/*
 * Puts a replacement in front of the engine's `setSetting` that picks out the keys of the
 * interface. Their values are checked against a table and, if accepted, written to the
 * configuration store; a refused value is logged as an error and leaves the store as it was. Other
 * keys go on to the engine's own method.
 */
import type { SettingValue } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { ConfigurationStore } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'

interface InterfaceSetting {
  readonly field: keyof ConfigurationStore
  readonly expected: string
  accepts(value: unknown): boolean
}

const oneOf = (field: keyof ConfigurationStore, ...values: readonly string[]): InterfaceSetting => ({
  field,
  expected: listed(values.map((value) => `'${value}'`)),
  // `includes` compares without conversion, so a value of another type is refused despite the
  // cast.
  accepts: (value) => values.includes(value as string),
})

/**
 * Two words give `'normal' or 'large'`, three give `'RGB', 'CMYK', or 'Any'`.
 */
const listed = (words: readonly string[]) =>
  words.length === 2 ? words.join(' or ') : `${words.slice(0, -1).join(', ')}, or ${words.at(-1)}`

/** Settings that say how the editor's interface looks. They are set like the engine's own. */
const interfaceSettings: Readonly<Record<string, InterfaceSetting>> = {
  'dock/iconSize': oneOf('dockIconSize', 'normal', 'large'),
  'dock/hideLabels': {
    field: 'dockHideLabels',
    expected: 'boolean',
    accepts: (value) => typeof value === 'boolean',
  },
  'colorPicker/colorMode': oneOf('colorPickerColorMode', 'RGB', 'CMYK', 'Any'),
  'timeline/trackVisibility': oneOf('timelineTrackVisibility', 'all', 'active'),
  'timeline/transitionControlVisibility': oneOf('timelineTransitionControlVisibility', 'hover', 'always'),
}

/** Keeps the interface's settings in its store; the engine gets all others. */
export function routeInterfaceSettings({ editor }: TrelvoEngine, store: ConfigurationStore): void {
  // Must be taken before the method is replaced. Looked up later, it would be the replacement,
  // which would then call itself without end.
  const setInEngine = editor.setSetting.bind(editor)
  editor.setSetting = (key: string, value: SettingValue) => {
    const setting = interfaceSettings[key]
    if (!setting) return setInEngine(key, value)
    if (setting.accepts(value)) runInAction(() => Object.assign(store, { [setting.field]: value }))
    else console.error(`Invalid value for ${key}: ${value}. Expected ${setting.expected}.`)
  }
}
