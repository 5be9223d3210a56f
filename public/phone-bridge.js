// The phone shell replaces this file with its bridge, which defines window.phoneBridge.
