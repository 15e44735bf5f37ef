import { defaultLogger, type EngineOptions, normalizeBaseURL } from 'editor-kit/engine'
import { guardedSetting } from 'editor-kit/ui/api'
import type { EditorConfiguration, InterfaceOptions } from 'editor-kit/ui/stores'
import { mergeInterfaceOptions } from './mergeInterfaceOptions'

/** The configuration as hosts write it: everything has a default. The engine takes its own part of the same record. */
export type EditorOptions = Omit<EngineOptions, 'featureFlags'> &
  Partial<Omit<EditorConfiguration, 'ui' | 'featureFlags'>> & {
    readonly ui?: Partial<InterfaceOptions>
    readonly featureFlags?: EngineOptions['featureFlags'] & EditorConfiguration['featureFlags']
  }

const defaultUiConfiguration = {
  baseURL: 'ui/',
  scale: 'modern',
  elements: {
    libraries: { insert: { autoClose: () => true }, replace: { autoClose: () => true } },
    navigation: { position: 'top', title: null },
  },
  stylesheets: { disableShadowDOM: false },
}

/** Fills the defaults in. `baseURL` is that of the editor, under which the interface's files lie. */
export function normalizeEditorConfig(given: EditorOptions, baseURL: string): EditorConfiguration {
  const { logger = defaultLogger } = given
  const ui = mergeInterfaceOptions(defaultUiConfiguration, given.ui ?? {}) as unknown as InterfaceOptions
  return {
    logger,
    locale: given.locale ?? 'en',
    theme: guardedSetting(given.theme ?? 'light', 'The function for the theme', logger, 'light'),
    devMode: given.devMode ?? false,
    ui: {
      ...ui,
      baseURL: normalizeBaseURL(ui.baseURL, baseURL),
      scale: guardedSetting(ui.scale, 'The function for the scale', logger, 'modern'),
    },
    i18n: given.i18n ?? {},
    a11y: given.a11y ?? { headingsHierarchyStart: 2 },
    callbacks: given.callbacks ?? {},
    featureFlags: given.featureFlags,
  }
}
