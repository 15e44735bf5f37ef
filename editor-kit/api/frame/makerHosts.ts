/** Where the maker publishes content and documentation of the kit: settings of the build. */
export const contentHost = 'https://content.zelvan.test'
export const documentationHost = 'https://docs.zelvan.test'
export const makerHost = 'https://www.zelvan.test'
