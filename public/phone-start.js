// The phone shell replaces this file with its own start script.
