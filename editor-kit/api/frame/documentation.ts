/** Where the maker publishes the documentation of the kit: a setting of the build. */
export const documentationHost = 'https://docs.zelvan.test'
