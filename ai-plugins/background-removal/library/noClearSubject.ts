/**
 * Thrown by the library, and the plugin's key for the German text.
 */
export const noClearSubject = 'No clear subject was found in this picture. It stays as it is.'
