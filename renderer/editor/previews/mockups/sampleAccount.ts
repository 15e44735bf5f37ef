/** Who publishes the pages in the mock-ups. */
export const previewAccountHandle = 'studio.alder'
export const previewAccountName = 'Studio Alder'

export const sampleCaption = 'New work from the studio, out this week'
