/*
 * Describes the rows of the settings panel as data, section by section. Most rows carry a `read`
 * and a `write`, which are handed a `SettingsTarget` and go straight to the engine, the editor's
 * `ui` and `feature` APIs, the facade or the configuration store, so the table holds no values of
 * its own. Small builders make the rows that recur, such as panel positions and page titles.
 * Colour rows name a store field and a theme variable instead, and `part` rows bring their own
 * component.
 */
import type { BlockId, Role } from 'editor-kit/module'
import type { Scale, ThemeSetting } from 'editor-kit/ui/design-system'
import { dismissalChoiceLabel, notificationDismissalOptions } from 'editor-kit/ui/frame'
import type { ConfigurationStore, NotificationDismissal } from 'editor-kit/ui/stores'
import type { TranslationKey } from 'editor-kit/ui/translations'
import { runInAction } from 'mobx'
import { ManageFeaturesButton } from '../features'
import { ExportThemeButton } from './ExportThemeButton'
import { languageName, offeredLanguages } from './languages'
import type { ButtonsSetting, ListSetting, SettingsRow, SettingsSection, SettingsTarget } from './Setting'

/**
 * `Value` ties the options to `read` and `write` where a row is written. The cast then drops it,
 * so that rows with values of different types fit into one array.
 */
const buttons = <Value>(setting: Omit<ButtonsSetting<Value>, 'kind'>): SettingsRow =>
  ({ kind: 'buttons', ...setting }) as ButtonsSetting

/**
 * As with `buttons`, the value type is checked where the row is written and gone afterwards.
 * Nothing checks at run time that a chosen string is one of the options.
 */
const list = <Value extends string>(setting: Omit<ListSetting<Value>, 'kind'>): SettingsRow =>
  ({ kind: 'list', ...setting }) as unknown as ListSetting

const separator = { kind: 'separator' } as const

/**
 * One action for all the changes, so that MobX observers react once, after the last field is
 * assigned.
 */
const configure = ({ configuration }: SettingsTarget, changes: Partial<ConfigurationStore>) =>
  runInAction(() => Object.assign(configuration, changes))

/** One of the store's own fields. */
const configured = <Field extends keyof ConfigurationStore>(field: Field) => ({
  // Looks the field up at each call, so an observer that calls it is told of later changes.
  read: ({ configuration }: SettingsTarget) => configuration[field],
  write: (target: SettingsTarget, value: ConfigurationStore[Field]) => configure(target, { [field]: value }),
})

/**
 * `setting` is the last part of the engine's key: 'appendPageName' reads and writes
 * 'page/title/appendPageName'.
 */
const pageTitle = (label: TranslationKey, setting: string, show: string, hide: string): SettingsRow =>
  buttons<boolean>({
    label,
    options: [
      { name: show, value: true, text: 'show' },
      { name: hide, value: false, text: 'hide' },
    ],
    read: ({ engine }) => engine.editor.getSettingBool(`page/title/${setting}`),
    write: ({ engine }, isShown) => engine.editor.setSettingBool(`page/title/${setting}`, isShown),
    // The details of a title mean nothing while titles are hidden, so their rows are disabled
    // then. The 'show' row is exempt, or nobody could turn titles on again from here.
    isDisabled: ({ engine }) => setting !== 'show' && !engine.editor.getSettingBool('page/title/show'),
  })

/**
 * Builds the full id of a panel: 'inspector' becomes '//zv.zelvan.panel/inspector'.
 */
const panel = (name: string) => `//zv.zelvan.panel/${name}`
const library = panel('assetLibrary')
const replacing = panel('assetLibrary.replace')
const inspector = panel('inspector')

/** The panels go to the same side; the first tells which. */
const position = (
  label: TranslationKey,
  texts: string,
  name: string,
  panels: readonly [string, ...string[]],
): SettingsRow =>
  buttons<'left' | 'right' | 'bottom'>({
    label,
    texts,
    options: [
      { name: `select-${name}-left`, value: 'left' },
      { name: `select-${name}-right`, value: 'right' },
    ],
    // Where the panels have been put on different sides, the row shows that of the first, and the
    // next choice brings them together. The value type admits 'bottom' as well, for which there is
    // no button.
    read: ({ trelvo }) => trelvo.ui.getPanelPosition(panels[0]),
    write: ({ trelvo }, side) => {
      for (const id of panels) trelvo.ui.setPanelPosition(id, side)
    },
    needsRoom: true,
  })

const floating = (label: TranslationKey, name: string, id: string): SettingsRow =>
  buttons<boolean>({
    label,
    options: [
      { name: `set-library-panel-${name}-floating`, value: true, text: 'floating' },
      { name: `set-library-panel-${name}-fixed`, value: false, text: 'fixed' },
    ],
    // Takes a single id, unlike `position`: the library and its replacing panel share a side, but
    // each floats or is fixed by itself.
    read: ({ trelvo }) => trelvo.ui.getPanelFloating(id),
    write: ({ trelvo }, isFloating) => trelvo.ui.setPanelFloating(id, isFloating),
    needsRoom: true,
  })

const autoClose = (
  label: TranslationKey,
  name: string,
  field: 'assetLibraryPanelInsertAutoClose' | 'assetLibraryPanelReplaceAutoClose',
): SettingsRow =>
  buttons<boolean>({
    label,
    options: [
      { name: `set-library-panel-${name}-autoClose-true`, value: true },
      { name: `set-library-panel-${name}-autoClose-false`, value: false },
    ],
    // The field holds a function, which is asked anew at each read.
    read: ({ configuration }) => configuration[field](),
    // Wraps the choice in a function, because `read` calls the field; a bare boolean there would
    // make the next read throw. A condition that the host had configured gives way to this
    // constant answer.
    write: (target, closes) => configure(target, { [field]: () => closes }),
  })

/**
 * Names all roles, though the role list offers just two of them, since the current role may be one
 * of the others. A role added to `Role` without a label here fails the type check.
 */
const roles = {
  Creator: 'common.role.creator',
  Adopter: 'common.role.adopter',
  Viewer: 'common.role.viewer',
  Presenter: 'common.role.presenter',
} as const satisfies Record<Role, TranslationKey>

/**
 * The order of the keys is the order of the options in the theme list. `ThemeSetting` also admits
 * a function, which has no label and is therefore excluded.
 */
const themes = {
  system: 'component.themeSelect.system',
  light: 'component.themeSelect.light',
  dark: 'component.themeSelect.dark',
  'light-high-contrast': 'component.themeSelect.lightHighContrast',
  'dark-high-contrast': 'component.themeSelect.darkHighContrast',
} as const satisfies Record<Exclude<ThemeSetting, () => unknown>, TranslationKey>
type Theme = keyof typeof themes

/**
 * Serves as the value of the switch and as the condition of the separator and the page list below
 * it, so these appear when the switch is turned on.
 */
const isSinglePageMode = ({ facade }: SettingsTarget) => facade.getPageManager().singlePageMode

/** Everything that a person can change about the running editor. Each change holds at once. */
export const settingsSections: readonly SettingsSection[] = [
  {
    title: 'component.settingsPanel.general',
    rows: [
      list<Role>({
        name: 'roleSelect',
        label: 'component.roleSelect',
        description: 'component.roleSelect.description',
        options: (_, t) => (['Creator', 'Adopter'] as const).map((value) => ({ value, label: t(roles[value]) })),
        describe: (role, t) => (role ? t(roles[role]) : ''),
        // Prefers the regular role, because the engine reports the one being previewed: with
        // Creator as the regular role and Viewer as the preview, the engine says Viewer and the
        // row still shows Creator.
        read: ({ facade, engine }) => facade.roles.regularRole ?? engine.editor.getRole(),
        write({ facade, trelvo, engine: { block } }, role) {
          if (!role) return
          // Must come before the scopes are asked about below, since their answers depend on the
          // role in force.
          facade.roles.setRegularRole(role)
          const isBarred = (id: BlockId) => !block.isAllowedByScope(id, 'editor/select')
          // The filter has gone through the whole selection before the first block is deselected,
          // so the loop doesn't change the list it walks.
          for (const id of block.findAllSelected().filter(isBarred)) block.setSelected(id, false)
          // Set with each choice of a role, so it overrides whatever was set for this feature
          // before.
          trelvo.feature.set('zv.zelvan.preview', role === 'Creator')
        },
      }),
      buttons<'default' | 'advanced'>({
        label: 'component.viewSelect',
        options: [
          { name: 'select-view-default', value: 'default' },
          { name: 'select-view-advanced', value: 'advanced' },
        ],
        read: ({ trelvo }) => trelvo.ui.getView(),
        write: ({ trelvo }, view) => trelvo.ui.setView(view),
      }),
      buttons<NotificationDismissal>({
        label: 'notification.dismissal.label',
        options: notificationDismissalOptions.map((value) => ({ name: `notification-dismissal-${value}`, value })),
        describe: dismissalChoiceLabel,
        read: ({ configuration }) => configuration.notificationDismissal,
        write: ({ configuration }, value) => configuration.setNotificationDismissal(value),
      }),
      separator,
      list({
        name: 'languageSelect',
        label: 'component.languageSelect',
        description: 'component.languageSelect.description',
        // A function, so the languages and their names are looked up when the options are asked
        // for, not when this module loads.
        options: ({ facade: { i18n } }) =>
          offeredLanguages(i18n).map((value) => ({ value, label: languageName(i18n, value) })),
        read: ({ trelvo }) => trelvo.i18n.getLocale(),
        // Does nothing when there is no value.
        write: ({ trelvo }, locale) => locale && trelvo.i18n.setLocale(locale),
      }),
      buttons<Scale>({
        label: 'component.scalingSelect',
        options: (['modern', 'normal', 'large'] as const).map((value) => ({ name: `select-${value}-scaling`, value })),
        // Taken from the target, because the scale in the configuration store may be a function,
        // which would match none of the options.
        read: ({ scale }) => scale,
        write: ({ trelvo }, scale) => trelvo.ui.setScale(scale),
      }),
    ],
  },
  {
    title: 'component.settingsPanel.pageLabel',
    rows: [
      pageTitle(
        'component.pageTitleVisibilityToggle',
        'show',
        'toggle-show-page-title-visibility',
        'toggle-hide-page-title-visibility',
      ),
      pageTitle(
        'component.pageTitleDefaultTitleVisibilityToggle',
        'showPageTitleTemplate',
        'toggle-show-default-page-title-visibility',
        'toggle-hide-default-page-title-visibility',
      ),
      pageTitle(
        'component.pageTitleAppendPageNameToggle',
        'appendPageName',
        'toggle-page-title-append-name-visibility',
        'toggle-page-title-not-append-name-visibility',
      ),
      separator,
      pageTitle(
        'component.pageTitleShowOnSinglePageToggle',
        'showOnSinglePage',
        'toggle-show-page-title-on-single-page-visibility',
        'toggle-hide-page-title-on-single-page-visibility',
      ),
    ],
  },
  {
    title: 'component.settingsPanel.assetPanel',
    rows: [
      position('common.position', 'component.assetLibraryPositionSelect', 'assetlibrary', [library, replacing]),
      floating('component.assetPanelFloatingSettings', 'asset', library),
      autoClose('component.assetPanelAutoCloseSettings', 'asset', 'assetLibraryPanelInsertAutoClose'),
      buttons<'normal' | 'large'>({
        label: 'component.dockIconSizeSelect',
        options: (['normal', 'large'] as const).map((value) => ({ name: `select-${value}-dock-icon-scaling`, value })),
        ...configured('dockIconSize'),
      }),
      buttons<boolean>({
        label: 'component.dockLabelVisibilityToggle',
        options: [
          { name: 'toggle-show-dock-label-visibility', value: false, text: 'show' },
          { name: 'toggle-hide-dock-label-visibility', value: true, text: 'hide' },
        ],
        ...configured('dockHideLabels'),
      }),
    ],
  },
  {
    title: 'component.settingsPanel.replacePanel',
    rows: [
      floating('component.replacePanelFloatingSettings', 'replace', replacing),
      autoClose('component.replacePanelAutoCloseSettings', 'replace', 'assetLibraryPanelReplaceAutoClose'),
    ],
  },
  {
    title: 'component.settingsPanel.inspectorPanel',
    rows: [
      position('component.inspectorPositionSelect', 'component.inspectorPositionSelect', 'inspector', [inspector]),
      floating('component.inspectorPanelFloatingSettings', 'inspector', inspector),
    ],
  },
  {
    title: 'component.settingsPanel.appearance',
    rows: [
      list<Theme>({
        name: 'themeSelect',
        label: 'component.themeSelect',
        description: 'component.themeSelect.description',
        // `Object.keys` is typed as plain strings, hence the cast; it holds as long as `themes`
        // has no other keys.
        options: (_, t) => (Object.keys(themes) as Theme[]).map((value) => ({ value, label: t(themes[value]) })),
        // Ignores the value: whatever has to be described here reads as the system theme.
        describe: (_, t) => t(themes.system),
        // A theme configured as a function matches no option, so the editor is asked which one
        // applies. Any other is shown as it was set, so 'system' stays 'system'.
        read: ({ configuration: { theme }, trelvo }) => (typeof theme === 'function' ? trelvo.ui.getTheme() : theme),
        write: ({ trelvo }, theme) => theme && trelvo.ui.setTheme(theme),
      }),
      {
        kind: 'color',
        name: 'background',
        label: 'component.colorSchemeSelect.background',
        field: 'customBackgroundColor',
        variable: '--ozm-canvas',
      },
      {
        kind: 'color',
        name: 'active',
        label: 'component.colorSchemeSelect.active',
        field: 'customActiveColor',
        variable: '--ozm-interactive-active-default',
      },
      {
        kind: 'color',
        name: 'accent',
        label: 'component.colorSchemeSelect.accent',
        field: 'customAccentColor',
        variable: '--ozm-interactive-accent-default',
      },
      separator,
      { kind: 'part', Part: ExportThemeButton },
    ],
  },
  { title: 'component.settingsPanel.features', rows: [{ kind: 'part', Part: ManageFeaturesButton }] },
  {
    title: 'component.pageSettings',
    rows: [
      {
        kind: 'switch',
        name: 'format',
        label: 'component.pageSettings.format',
        read: ({ trelvo }) => trelvo.feature.isEnabled('zv.zelvan.page.resize'),
        // Sets a plain boolean, which then decides even where the host had configured a function:
        // switched off, resizing stays off for a Creator whom that function would allow it.
        write: ({ trelvo }, isOn) => trelvo.feature.set('zv.zelvan.page.resize', isOn),
      },
      {
        kind: 'switch',
        name: 'singlePageMode',
        label: 'component.settingsPanel.singlePageMode',
        read: isSinglePageMode,
        write({ facade }, isOn) {
          facade.getPageManager().singlePageMode = isOn
        },
      },
      { kind: 'separator', isShown: isSinglePageMode },
      list({
        name: 'pageSelect',
        label: 'component.settingsPanel.singlePageVisibilitySelect',
        isShown: isSinglePageMode,
        // List values are strings, so the numeric block id is turned into one. The index counts
        // from zero and the label from one: the second page, titled 'Page {{ozm.page_index}}',
        // reads 'Page 2'.
        options: ({ engine: { block, scene } }) =>
          scene.getPages().map((page, index) => ({
            value: String(page),
            label: block.getString(page, 'page/titleTemplate').replace('{{ozm.page_index}}', String(index + 1)),
          })),
        describe: (_, t) => t('component.pageSelect.fallback'),
        read: ({ facade }) => String(facade.getPageManager().getShownOrCurrentPage()),
        // Turns the option's string back into the block id, the reverse of `String(page)` above.
        write: ({ facade }, page) => facade.getPageManager().setCurrentPage(Number(page)),
      }),
    ],
  },
]
