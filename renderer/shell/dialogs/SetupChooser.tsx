export const SetupChooser = () => null
