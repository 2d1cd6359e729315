// Runs inside the phone's script engine: the classes that Expo's native core brings along.
({ request, readFile, writeFile, copyFile, makeFolder }) => {
  class EventEmitter {
    heard = new Map();

    addListener(name, listener) {
      const all = this.heard.get(name) ?? new Set();
      this.heard.set(name, all.add(listener));
      return { remove: () => all.delete(listener) };
    }
    removeListener(name, listener) {
      this.heard.get(name)?.delete(listener);
    }
    removeAllListeners(name) {
      this.heard.delete(name);
    }
    emit(name, ...args) {
      for (const listener of [...(this.heard.get(name) ?? [])]) listener.apply(this, args);
    }
    listenerCount(name) {
      return this.heard.get(name)?.size ?? 0;
    }
  }

  class NativeModule extends EventEmitter {}

  class SharedObject extends EventEmitter {
    release() {}
  }

  class SharedRef extends SharedObject {}

  class NativeResponse extends SharedObject {
    head = {};

    get _rawHeaders() {
      return this.head.headers;
    }
    get status() {
      return this.head.status;
    }
    get statusText() {
      return '';
    }
    get url() {
      return this.head.url;
    }
    get redirected() {
      return this.head.redirected;
    }
    get bodyUsed() {
      return false;
    }
    arrayBuffer() {
      return this.head.bytes();
    }
    text() {
      return this.head.text();
    }
    async startStreaming() {
      return new Uint8Array(await this.head.bytes());
    }
    cancelStreaming() {}
  }

  class NativeRequest extends SharedObject {
    constructor(response) {
      super();
      this.response = response;
    }
    async start(url, init, body) {
      this.sent = request(url, init, body);
      this.response.head = await this.sent.head;
    }
    cancel() {
      this.sent?.cancel();
    }
  }

  class FileSystemFile extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    validatePath() {}
    textSync() {
      return new TextDecoder().decode(readFile(this.uri));
    }
    writeSync(text) {
      writeFile(this.uri, text);
    }
    async bytes() {
      return readFile(this.uri);
    }
    async arrayBuffer() {
      return readFile(this.uri).buffer;
    }
    get size() {
      return readFile(this.uri).length;
    }
    copy(to) {
      return copyFile(this.uri, to.uri);
    }
  }

  class FileSystemDirectory extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    validatePath() {}
    create() {
      makeFolder(this.uri);
    }
  }

  class Task extends SharedObject {}

  return {
    core: { EventEmitter, NativeModule, SharedObject, SharedRef },
    network: { NativeRequest, NativeResponse },
    files: {
      FileSystemFile,
      FileSystemDirectory,
      FileSystemUploadTask: Task,
      FileSystemDownloadTask: Task,
      FileSystemWatcher: Task,
    },
    moduleOf: (members) => Object.assign(new NativeModule(), members),
  };
};
