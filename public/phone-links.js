// The phone shell replaces this file with the script that opens the application from links.
