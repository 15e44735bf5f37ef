import { Refusal } from '../Refusal'
import { found } from '../store/Draft'
import type { Handlers } from './Handlers'
import { forgetStyle } from './styles'

type PackChannels =
  | 'import'
  | 'packTemplate'
  | 'seedStyleTaken'
  | 'freshStartImport'
  | 'freshStartDismiss'
  | 'packCreate'
  | 'openDroppedFiles'
  | 'packConfirm'
  | 'packDismiss'
  | 'packRemove'
  | 'takeSetupChoices'
  | 'chooseSetup'
  | 'cancelSetup'

const notYet = () => {
  throw new Refusal('Packs can’t be made or installed here yet.')
}

export const packChannels: Handlers<PackChannels> = {
  import: () => null,
  packTemplate: () => null,
  seedStyleTaken: ({ style }, { host }) =>
    host.change((draft) => {
      const { seed } = draft.settings
      if (seed?.style === style) draft.changeSettings({ seed: { ...seed, style: undefined } })
      else host.log.add('seedStyleTaken', style)
    }),
  freshStartImport: notYet,
  freshStartDismiss: (_, { host }) => host.change((draft) => draft.changeSettings({ freshStart: undefined })),
  packCreate: notYet,
  openDroppedFiles: notYet,
  packConfirm: notYet,
  packDismiss: ({ id }, { host }) =>
    host.change((draft) =>
      draft.changeSettings({ packSheets: draft.settings.packSheets.filter((sheet) => sheet.id !== id) }),
    ),
  packRemove: ({ id }, { host }) =>
    host.change((draft) => {
      const pack = found(
        draft.library.packs.find((each) => each.id === id),
        'pack',
      )
      draft.library = { ...draft.library, packs: draft.library.packs.filter((each) => each !== pack) }
      for (const style of draft.allStyles().filter((each) => each.pack === id)) {
        draft.removeStyle(style.id)
        forgetStyle(draft, style.id)
      }
    }),
  takeSetupChoices: (_, { host }) =>
    host.change((draft) => {
      const choices = draft.settings.setupChoices
      if (choices.length > 0) draft.changeSettings({ setupChoices: [] })
      return choices
    }),
  chooseSetup: notYet,
  cancelSetup: notYet,
}
