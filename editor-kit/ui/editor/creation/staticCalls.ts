import type { ThemeSetting } from 'editor-kit/ui/design-system'
import type { ConfigurationStore, OrderEntry, UserInterfaceStore } from 'editor-kit/ui/stores'
import { I18nAPI, type TranslationTable, type Translator } from 'editor-kit/ui/translations'
import { runInAction } from 'mobx'

/** What static calls can reach of the editor that comes next. */
export interface NextEditor {
  readonly userInterfaceStore: UserInterfaceStore
  readonly configurationStore: ConfigurationStore
  readonly i18n: Translator
}

type StaticCall = (next: NextEditor) => void

/** Calls that were made on the class before there was an editor. The next one that is created takes them all. */
export const pendingStaticCalls: StaticCall[] = []

export function runStaticCalls(next: NextEditor): void {
  runInAction(() => {
    for (const call of pendingStaticCalls.splice(0)) call(next)
  })
}

export const staticUI = {
  addIconSet(name: string, iconSet: string): void {
    pendingStaticCalls.push(({ userInterfaceStore }) => userInterfaceStore.addIconSet(name, iconSet))
  },
  /** Of the loading view: nothing else is shown before the editor stands. */
  setComponentOrder(_location: unknown, order: readonly OrderEntry[]): void {
    pendingStaticCalls.push(({ userInterfaceStore }) => userInterfaceStore.setLoadingComponents(order))
  },
  setTheme(theme: ThemeSetting): void {
    pendingStaticCalls.push(({ configurationStore }) => {
      configurationStore.theme = theme
    })
  },
}

export const staticI18n = {
  setTranslations(translations: Readonly<Record<string, TranslationTable>>): void {
    pendingStaticCalls.push(({ configurationStore, i18n }) =>
      new I18nAPI(configurationStore, i18n).setTranslations(translations),
    )
  },
}
