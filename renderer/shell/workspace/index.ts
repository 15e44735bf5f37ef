export const DesignWorkspace = () => null
