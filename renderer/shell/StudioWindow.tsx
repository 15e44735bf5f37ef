import { speakIn } from 'renderer/interface'
import { App } from './App'
import { PackInstallSheet } from './dialogs/PackInstallSheet'
import { SetupChooser } from './dialogs/SetupChooser'

/** The main window with the dialogs that the host opens over it. */
export const StudioWindow = () => (
  <>
    <div ref={speakIn} />
    <App />
    <SetupChooser />
    <PackInstallSheet />
  </>
)
