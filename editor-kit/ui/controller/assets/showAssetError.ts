import { messageOf } from 'basics/words'
import type { EngineFacade } from 'editor-kit/ui/editor-context'

/** Tells the person that an asset could not be used: why, where the engine says so. */
export function showAssetError(
  facade: EngineFacade,
  error: unknown,
  key: 'error.applyAsset' | 'error.replaceAsset',
): void {
  const { trelvo } = facade
  facade.log(messageOf(error), 'Error')
  const reason = trelvo?.i18n.localizedEngineErrorMessage(error)
  trelvo?.ui.showDialog({
    type: 'error',
    content: { title: reason?.message ?? key, message: reason?.description ?? `${key}.description` },
    actions: { label: 'common.back', onClick: ({ id }) => trelvo.ui.closeDialog(id) },
  })
}
