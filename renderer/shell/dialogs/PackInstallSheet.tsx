export const PackInstallSheet = () => null
