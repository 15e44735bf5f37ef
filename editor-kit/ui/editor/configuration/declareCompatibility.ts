/*
 * Records the version that a configuration declares, restores what this version took for granted,
 * and then logs how it compares with the running one. Text that can't be read as a version ends
 * the call before anything is stored.
 */
import { engineVersion } from 'editor-kit/module'
import type { EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import { runInAction } from 'mobx'
import { editorConfigBackfills } from './backfills'
import { compareEditorVersions, parseEditorVersion } from './editorVersions'

const oldestSupported = '1.81.0'

/** Notes for which version a configuration was written, and brings back what it counts on. */
export function declareCompatibility(
  trelvo: EditorObject,
  { configurationStore, log }: Pick<EngineFacade, 'configurationStore' | 'log'>,
  version: string,
): void {
  // Has to come first: `compareEditorVersions` returns 0 for unreadable text, which would then
  // pass below as equal to every version.
  if (!parseEditorVersion(version)) {
    log(`Ignoring editor compatibility '${version}': expected a Trelvo version such as '${engineVersion}'.`, 'Warning')
    return
  }
  runInAction(() => {
    configurationStore.editorCompatibilityVersion = version
  })
  const isOlderThan = (other: string) => compareEditorVersions(version, other) < 0
  // With '1.82.0' the controls bar is left alone, since that version is not older than its own
  // `since`, but dragging from 1.83.0 is restored. '1.81.0' gets both.
  for (const { since, restore } of Object.values(editorConfigBackfills)) if (isOlderThan(since)) restore(trelvo)
  // At most one message is logged, and the oldest generations are tested first because they are
  // also older than the engine. A version equal to the engine's logs nothing.
  if (isOlderThan(oldestSupported)) {
    log(
      `Editor configuration declares compatibility '${version}', which is older than the oldest supported generation '${oldestSupported}'. Behaviour kept only for generations at or above '${oldestSupported}' has been removed, so this editor may not behave as the configuration was written against.`,
      'Warning',
    )
  } else if (isOlderThan(engineVersion)) {
    log(
      `Editor configuration written for Trelvo ${version}, running on ${engineVersion}. Behaviour introduced after ${version} stays off until this configuration declares a newer version.`,
      'Info',
    )
  } else if (compareEditorVersions(version, engineVersion) > 0) {
    log(
      `Editor configuration written for Trelvo ${version}, running on the older ${engineVersion}. Behaviour introduced after ${engineVersion} is not available until the package is upgraded.`,
      'Info',
    )
  }
}
