/**
 * Keeps byte arrays by name in one IndexedDB store, over a single connection that both methods
 * share. A name never written reads as undefined, and writing a name again replaces its content.
 */
export interface Files {
  read(name: string): Promise<Uint8Array | undefined>
  write(name: string, content: Uint8Array): Promise<void>
}

/** The files that the browser keeps for this page across visits. */
export async function openFiles(): Promise<Files> {
  const opening = indexedDB.open('files')
  // Runs only while the database is new, before `opening` succeeds, so the store exists for every
  // transaction.
  opening.onupgradeneeded = () => opening.result.createObjectStore('files')
  const database = await answerOf(opening)
  return {
    read: name => answerOf(database.transaction('files').objectStore('files').get(name)),
    write: (name, content) =>
      new Promise((done, fail) => {
        const writing = database.transaction('files', 'readwrite')
        writing.objectStore('files').put(content, name)
        // A put can succeed and its transaction still abort, so the promise waits for the
        // transaction's end.
        writing.oncomplete = () => done()
        writing.onabort = () => fail(writing.error)
      }),
  }
}

const answerOf = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((done, fail) => {
    request.onsuccess = () => done(request.result)
    request.onerror = () => fail(request.error)
  })
