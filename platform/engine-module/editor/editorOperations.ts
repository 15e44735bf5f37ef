/*
 * Puts the editor's operations together in one object, which mostly forwards to the engine's
 * histories, modes, permissions, host and settings. Colour operations come from `colorOperations`,
 * and those for settings from `settingOperations`, where a key always travels with the type its
 * caller expects. Little state is kept here: only the tracking metadata, while everything else is
 * read from the engine at each call.
 */
import { type EditorOperations, engineVersion, type NativeColor, type SettingType } from 'editor-kit/module'
import { withEverything } from '../document'
import type { Engine } from '../Engine'
import { accessors, shownColor } from '../properties'
import { freshColor, rgba } from '../schema'
import { colorOperations } from './colors'
import { scopes } from './Permissions'
import { settings as table } from './settingsTable'

/** Cursor, caret, constraints and vector editing belong to the canvas. */
type CanvasPart =
  | `getCursor${string}`
  | `getTextCursor${string}`
  | `${string}Vector${string}`
  | `${string}MovementConstraint`
  | 'unstable_isInteractionHappening'

/**
 * `checkCapabilities` detects these groups and `getCapabilityState` asks whether they are
 * measured. Both need the same list, or a finished check could still leave states unmeasured.
 */
const capabilityGroups = ['codec', 'storage'] as const

export function editorOperations(engine: Engine): Omit<EditorOperations, Extract<keyof EditorOperations, CanvasPart>> {
  const { answers, blocks, histories, host, modes, permissions } = engine
  // Lives in this closure, outside the scene and its histories, so undo does not bring an earlier
  // value back.
  let trackingMetadata: unknown = ''

  engine.commands.add({
    'ozm/editor/history/createSnapshot': ([name, movesView]: readonly [name: string, movesView: boolean]) =>
      histories.addStep(name, movesView),
  })

  return {
    ...settingOperations(engine),
    ...colorOperations(engine),
    ...accessors(
      engine,
      undefined,
      { HighlightingEnabled: 'highlightingEnabled', SelectionEnabled: 'selectionEnabled' },
      'is',
    ),
    getEditMode: () => modes.name,
    setEditMode: (mode, base) => modes.set(mode, base),
    createHistory: () => histories.create(),
    getActiveHistory: () => histories.active,
    ...answers.results({
      undo: () => histories.undo(),
      redo: () => histories.redo(),
      // A function that reads the property when called. Passing the value itself would freeze the
      // answer at the moment the operations were built.
      canUndo: () => histories.canUndo,
      canRedo: () => histories.canRedo,
      addUndoStep: () => histories.addStep(),
      // `need` looks up each id before the history is told anything. The lists are joined without
      // removing duplicates, so a block reached from two ids is passed on twice.
      addUndoStepOf: (ids) => histories.addStepOf(ids.flatMap((id) => withEverything(blocks, blocks.need(id)))),
      removeUndoStep: () => histories.removeStep(),
      forgetChanges: (ids) => histories.forget(ids.flatMap((id) => withEverything(blocks, blocks.need(id)))),
      // Unlike the two operations above that take ids, this one hands them over without looking
      // the blocks up.
      forgetBlocks: (ids) => histories.erase(ids),
      destroyHistory: (handle) => histories.destroy(handle),
      setActiveHistory: (handle) => histories.activate(handle),

      getRole: () => permissions.role,
      setRole: (role) => permissions.setRole(role),
      getGlobalScope: (scope) => permissions.getGlobal(scope),
      setGlobalScope: (scope, value) => permissions.setGlobal(scope, value),

      // Strictly true: a capability nobody has measured yet counts as not supported here.
      // `getCapabilityState` tells the two cases apart.
      isCapabilitySupported: (name) => host.capabilities.get(name) === true,
      getCapabilityState: (name) => {
        const supported = host.capabilities.get(name)
        // A known result is given at once, even while other groups are still open. A name without
        // a result is 'unmeasured' before the groups are measured and 'unsupported' afterwards.
        if (supported === undefined && !host.isMeasured(capabilityGroups)) return 'unmeasured'
        return supported ? 'supported' : 'unsupported'
      },
      getAvailableMemory: () => host.memory.bytesLeft,
      getUsedMemory: () => host.memory.bytesUsed,
      getMaxExportSize: () => host.maxTextureSize,
      getTrackingMetadata: () => trackingMetadata,
      overrideTrackingEndpoint: () => {},
    }),
    ...answers.lists({ findAllScopes: () => scopes }),
    checkStorageCapabilities: (done) => void host.detect(['storage']).then(done),
    // The caller is told only that detection is over; the results are then read with
    // `getCapabilityState`.
    checkCapabilities: (done) =>
      void host.detect(capabilityGroups).then(() => answers.complete('checkCapabilities', done, undefined)),
    getEngineVersion: () => engineVersion,

    // What callers report about usage stays where it is.
    setTrackingMetadata: (metadata) => {
      trackingMetadata = metadata
    },
    startTracking: () => {},
    trackEvent: () => {},
  }
}

type SettingOperations = Pick<EditorOperations, Extract<keyof EditorOperations, `${string}Setting${string}`>>

function settingOperations({ answers, blocks, settings }: Engine): SettingOperations {
  // Takes the type first and the key later, so that one line per type makes an operation. `Value`
  // is a mere cast: what backs it is `settings.read`, which throws when the key is unknown or its
  // setting has another type.
  const get =
    <Value>(type: SettingType) =>
    (key: string) =>
      settings.read(key, type) as Value
  const set = (type: SettingType) => (key: string, value: unknown) => settings.write(key, type, value)
  const color = get<NativeColor>('Color')

  return {
    ...answers.results({
      getSettingBool: get<boolean>('Bool'),
      setSettingBool: set('Bool'),
      getSettingInt: get<number>('Int'),
      setSettingInt: set('Int'),
      getSettingFloat: get<number>('Float'),
      setSettingFloat: set('Float'),
      getSettingString: get<string>('String'),
      setSettingString: set('String'),
      getSettingEnum: get<string>('Enum'),
      setSettingEnum: set('Enum'),
      getSettingColor: (key) => freshColor(color(key)),
      setSettingColor: set('Color'),
      getSettingColorRGBA: (key) => shownColor(blocks, color(key)),
      // Takes the same way as `setSettingColor`, once the four numbers have become a colour.
      setSettingColorRGBA: (key, r, g, b, a) => settings.write(key, 'Color', rgba(r, g, b, a)),
      getSettingType: (key) => settings.describe(key).type,
    }),
    ...answers.resultLists({ getSettingEnumOptions: (key) => settings.describe(key).options ?? [] }),
    ...answers.lists({ findAllSettings: () => Object.keys(table) }),
  }
}
