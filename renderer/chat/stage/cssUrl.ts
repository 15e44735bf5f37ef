/** An address as a style sheet value. */
export const cssUrl = (address: string): string => `url(${JSON.stringify(address)})`
